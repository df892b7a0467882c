import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

type Scene = { stage: number; motion: boolean };

export type ScenePageHandle = { show: (scene: Scene) => void };

export type ScenePageProps = {
  ref: Ref<ScenePageHandle>;
  document: string;
  label: string;
  onLoadStart: () => void;
  onMessage: (message: string) => void;
  onFail: () => void;
};

const HOME = 'about:blank';

/** A page that the app wrote itself, locked in: it can't leave, store or fetch anything. */
export function ScenePage({
  ref,
  document,
  label,
  onLoadStart,
  onMessage,
  onFail,
}: ScenePageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    show: (scene) =>
      view.current?.injectJavaScript(`window.setPregnancyScene?.(${JSON.stringify(scene)});true;`),
  }));
  return (
    <WebView
      ref={view}
      accessibilityLabel={label}
      source={{ html: document }}
      originWhitelist={[HOME]}
      onShouldStartLoadWithRequest={({ url }) => url === HOME}
      javaScriptEnabled
      domStorageEnabled={false}
      allowFileAccess={false}
      allowFileAccessFromFileURLs={false}
      allowUniversalAccessFromFileURLs={false}
      mixedContentMode="never"
      setSupportMultipleWindows={false}
      scrollEnabled={false}
      overScrollMode="never"
      bounces={false}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      onLoadStart={onLoadStart}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onError={onFail}
      onContentProcessDidTerminate={onFail}
      onRenderProcessGone={onFail}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
