namespace Engine.Files;

/// <summary>Replaces files so that a crash or a full disk leaves either the old content or the new one.</summary>
public static class SafeFile
{
    /// <summary>Writes beside the file, waits until the disk has it, and moves it into place.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        WriteAside(path, content);
        File.Move(AsideOf(path), path, overwrite: true);
    }

    /// <summary>Replaces files that belong together, or none of them when there is no room for all.</summary>
    public static void WriteTogether(IReadOnlyDictionary<string, byte[]> contents)
    {
        try
        {
            foreach (var (path, content) in contents) WriteAside(path, content);
        }
        catch
        {
            foreach (var path in contents.Keys) TryDelete(AsideOf(path));
            throw;
        }
        foreach (var path in contents.Keys) File.Move(AsideOf(path), path, overwrite: true);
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
        try
        {
            File.Delete(AsideOf(path));
            File.Delete(path);
        }
        catch (DirectoryNotFoundException)
        {
            // As gone as can be.
        }
    }

    static string AsideOf(string path) => path + ".new";

    static void WriteAside(string path, ReadOnlySpan<byte> content)
    {
        try
        {
            using var stream = new FileStream(AsideOf(path), FileMode.Create, FileAccess.Write, FileShare.None);
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        catch
        {
            TryDelete(AsideOf(path));
            throw;
        }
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
