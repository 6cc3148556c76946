using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;
using Engine.Program;

namespace Engine.Files;

/// <summary>
/// Links that the player follows while the program runs. The system starts it once more with each; that start hands its link
/// to the one that has the data folder, and ends.
/// </summary>
public static class LaterLinks
{
    const int MostBytes = 64 * 1024;
    const int MillisecondsToAnswer = 1000;

    static readonly ConcurrentQueue<string> waiting = new();
    static volatile bool isAnyNew;

    public static bool TryTake([NotNullWhen(true)] out string? link) => waiting.TryDequeue(out link);

    /// <summary>True once after a link has come: the player wants to see this window.</summary>
    internal static bool TryNotice()
    {
        if (!isAnyNew) return false;

        isAnyNew = false;
        return true;
    }

    /// <summary>For the program that has the data folder.</summary>
    public static void Listen() => Task.Run(Receive);

    /// <summary>For a second one. False when the first doesn't answer.</summary>
    public static bool TryHandOver(string link)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", PipeName, PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(MillisecondsToAnswer);
            pipe.Write(Encoding.UTF8.GetBytes(link));
            return true;
        }
        catch (Exception exception) when (exception is IOException or TimeoutException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    // Short, since it becomes part of a path, which some systems cut.
    static string PipeName => $"{Device.ProductName}-{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Folders.Data)))[..16]}";

    static async Task Receive()
    {
        try
        {
            await using var pipe = new NamedPipeServerStream(
                PipeName, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            var bytes = new byte[MostBytes];
            while (true)
            {
                await pipe.WaitForConnectionAsync();
                var length = await pipe.ReadAtLeastAsync(bytes, MostBytes, throwOnEndOfStream: false);
                pipe.Disconnect();
                waiting.Enqueue(Encoding.UTF8.GetString(bytes, 0, length));
                isAnyNew = true;
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, "Links can't be taken from other starts any more");
        }
    }
}
