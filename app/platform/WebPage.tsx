import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export type WebPageProps = {
  address: string;
  label: string;
  background: string;
  visible: boolean;
  /** Whether a link may be followed inside; a refused one is the caller's to open. */
  mayOpen: (address: string) => boolean;
  onEnd: () => void;
  onError: () => void;
};

/** One remote page behind glass: no scripts, no storage, no files, no further windows. */
export function WebPage({
  address,
  label,
  background,
  visible,
  mayOpen,
  onEnd,
  onError,
}: WebPageProps) {
  return (
    <WebView
      source={{ uri: address }}
      accessibilityLabel={label}
      style={[styles.page, { backgroundColor: background, opacity: visible ? 1 : 0 }]}
      javaScriptEnabled={false}
      domStorageEnabled={false}
      allowFileAccess={false}
      setSupportMultipleWindows={false}
      mixedContentMode="never"
      cacheEnabled
      textZoom={100}
      overScrollMode="never"
      // By default the view drops mail links by itself, and tells of failures in English.
      originWhitelist={['*']}
      renderError={() => <></>}
      onShouldStartLoadWithRequest={({ url }) => mayOpen(url)}
      onLoadEnd={onEnd}
      onError={onError}
      onHttpError={onError}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
