import { connect, type Socket } from 'node:net';

/** One request as it goes over the wire. */
export type Request = () => string;

export function request(method: string, path: string, token: string, body?: string): string {
  const head = `${method} ${path} HTTP/1.1\r\nhost: bench\r\naccept-encoding: gzip\r\nauthorization: Bearer ${token}\r\n`;
  if (body === undefined) return `${head}\r\n`;
  return `${head}content-type: application/json\r\ncontent-length: ${Buffer.byteLength(body)}\r\n\r\n${body}`;
}

/** A phone's connection. It speaks just enough HTTP to cost less than the server it measures. */
class Connection {
  private answered: (() => void) | undefined;
  private missing = 0;

  constructor(private readonly socket: Socket) {
    socket.setNoDelay(true);
    socket.on('data', (part) => this.read(part));
  }

  send(text: string): Promise<void> {
    return new Promise((resolve) => {
      this.answered = resolve;
      this.socket.write(text);
    });
  }

  close() {
    this.socket.destroy();
  }

  private read(part: Buffer) {
    if (this.missing > 0) this.missing -= part.length;
    else {
      const end = part.indexOf('\r\n\r\n');
      const head = part.toString('latin1', 0, end);
      const length = /content-length: (\d+)/i.exec(head)?.[1];
      if (!head.startsWith('HTTP/1.1 200') || !length)
        throw new Error(`The server answered ${part.toString()}`);
      this.missing = end + 4 + Number(length) - part.length;
    }
    if (this.missing === 0) this.answered?.();
  }
}

const CONNECTIONS = 40;

/** Runs the work with connections that share out the requests, each to one of them. */
async function withConnections<Result>(
  address: string,
  requests: Request[],
  work: (phones: { connection: Connection; next: Request }[]) => Promise<Result>,
): Promise<Result> {
  const { hostname, port } = new URL(address);
  const phones = Array.from({ length: CONNECTIONS }, (_, first) => {
    let turn = first;
    return {
      connection: new Connection(connect(Number(port), hostname)),
      next: () => {
        const own = requests[turn] as Request;
        turn = turn + CONNECTIONS < requests.length ? turn + CONNECTIONS : first;
        return own();
      },
    };
  });
  try {
    return await work(phones);
  } finally {
    for (const { connection } of phones) connection.close();
  }
}

/** How many requests a second the server answers when each answer is followed by a request. */
export function requestsPerSecond(address: string, requests: Request[], seconds: number) {
  return withConnections(address, requests, async (phones) => {
    const start = performance.now();
    const end = start + seconds * 1000;
    let answers = 0;
    await Promise.all(
      phones.map(async ({ connection, next }) => {
        while (performance.now() < end) {
          await connection.send(next());
          answers += 1;
        }
      }),
    );
    return (answers / (performance.now() - start)) * 1000;
  });
}

/** The time within which 99 of 100 requests are answered that come at a steady rate. */
export function slowestOfHundred(
  address: string,
  requests: Request[],
  rate: number,
  seconds: number,
) {
  return withConnections(address, requests, async (phones) => {
    const start = performance.now();
    const times: number[] = [];
    await Promise.all(
      phones.map(async ({ connection, next }, index) => {
        for (let turn = index; turn < rate * seconds; turn += CONNECTIONS) {
          // Waiting for the answer before counts: she waits, too.
          const due = start + (turn / rate) * 1000;
          const early = due - performance.now();
          if (early > 0) await new Promise((resolve) => setTimeout(resolve, early));
          await connection.send(next());
          times.push(performance.now() - due);
        }
      }),
    );
    return times.sort((a, b) => a - b)[Math.floor(times.length * 0.99)] as number;
  });
}
