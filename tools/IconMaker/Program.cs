using Desktop;
using SkiaSharp;

if (args is not [{ Length: > 0 } folder])
{
    Console.Error.WriteLine("Draws Icon.svg of a folder as Icon.ico, for the program's file, and Icon.bmp, for its window: give the folder.");
    return 1;
}

var drawing = new SvgDrawing(Path.Combine(folder, "Icon.svg"));
WriteFileIcon();
WriteWindowIcon(64);
return 0;

SKBitmap Draw(int size)
{
    var picture = new SKBitmap(size, size, SKColorType.Bgra8888, SKAlphaType.Unpremul);
    using var canvas = new SKCanvas(picture);
    canvas.Scale(size / drawing.View.Width);
    canvas.Translate(-drawing.View.Left, -drawing.View.Top);
    drawing.Draw(canvas);
    return picture;
}

void WriteFileIcon()
{
    int[] sizes = [16, 24, 32, 48, 64, 128, 256];
    var pictures = sizes.Select(size => Draw(size).Encode(SKEncodedImageFormat.Png, 100).ToArray()).ToArray();
    using var file = new BinaryWriter(File.Create(Path.Combine(folder, "Icon.ico")));
    file.Write([0, 0, 1, 0, (byte)sizes.Length, 0]);
    var place = 6 + 16 * sizes.Length;
    foreach (var (size, picture) in sizes.Zip(pictures))
    {
        file.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]); // 256 is written as 0
        file.Write(picture.Length);
        file.Write(place);
        place += picture.Length;
    }
    foreach (var picture in pictures)
        file.Write(picture);
}

void WriteWindowIcon(int size)
{
    var pixels = Draw(size).Bytes;
    using var file = new BinaryWriter(File.Create(Path.Combine(folder, "Icon.bmp")));
    file.Write("BM"u8);
    foreach (var number in (int[])[54 + pixels.Length, 0, 54, 40, size, -size, 1 | 32 << 16, 0, pixels.Length, 0, 0, 0, 0])
        file.Write(number);
    file.Write(pixels);
}
