namespace Engine.Files;

/// <summary>Replaces files so that a crash or a full disk leaves either the old content or the new one.</summary>
public static class SafeFile
{
    /// <summary>Writes beside the file, waits until the disk has it, and moves it into place.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        var aside = path + ".new";
        try
        {
            using (var stream = new FileStream(aside, FileMode.Create, FileAccess.Write, FileShare.None))
            {
                stream.Write(content);
                stream.Flush(flushToDisk: true);
            }
            File.Move(aside, path, overwrite: true);
        }
        catch
        {
            TryDelete(aside);
            throw;
        }
    }

    /// <summary>Whether there is a file. In a folder that can't be looked into now there may be one.</summary>
    public static bool MayExist(string path)
    {
        try
        {
            return !File.GetAttributes(path).HasFlag(FileAttributes.Directory);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return exception is not (FileNotFoundException or DirectoryNotFoundException);
        }
    }

    /// <summary>Deletes the file, and what an interrupted write may have left beside it.</summary>
    public static void Delete(string path)
    {
        File.Delete(path + ".new");
        File.Delete(path);
    }

    static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // What is left aside is overwritten by the next attempt.
        }
    }
}
