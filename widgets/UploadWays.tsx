import { Card } from "./kit/Card";

interface Props {
  onPdf: () => void;
  onPhotos: () => void;
  onCamera: () => void;
  /** What the gallery is for. */
  photos: string;
}

/** How a paper comes into the app. */
export const UploadWays = ({ onPdf, onPhotos, onCamera, photos }: Props) => (
  <>
    <Card icon="📄" title="Upload PDF" subtitle="Select PDF file from device" onPress={onPdf} />
    <Card icon="🖼️" title="Select Images" subtitle={photos} onPress={onPhotos} />
    <Card icon="📸" title="Take Photo" subtitle="Capture document with camera" onPress={onCamera} />
  </>
);
