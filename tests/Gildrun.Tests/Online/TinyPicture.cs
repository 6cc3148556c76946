namespace Gildrun.Tests.Online;

static class TinyPicture
{
    /// <summary>One black pixel. No byte of it has the highest bit, so a text can hold it.</summary>
    public static readonly string Bmp =
        ("BM" + string.Concat("\u003a\0\u0036\u0028\u0001\u0001".Select(static number => number + "\0\0\0")) + "\u0001\0\u0018").PadRight(58, '\0');
}
