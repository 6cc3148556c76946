/*
 * Sends real requests over the loopback connection to a LocalServer and checks what comes back.
 * Answers reach a test while it runs frames, so Send keeps running them on the shared stage until
 * the callback has been called. The server's raw answer decides the case: a good one, an error
 * status, a broken one or none at all.
 */
namespace Engine.Tests.Web;

public sealed class WebRequestTests : IDisposable
{
    readonly Stage stage = new();
    readonly string file = Path.GetTempFileName();

    public void Dispose() => File.Delete(file);

    /// <summary>
    /// The length counts bytes, so "äb" has 3. An error status keeps its text, while a body that
    /// breaks off (4 bytes of 30) keeps the status but loses the text. Without a readable status
    /// line the status is 0.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nX-Kind: a\r\nContent-Length: 3\r\n\r\näb", 200, "äb", false)]
    [InlineData("HTTP/1.1 404 Gone away\r\nX-Kind: a\r\nContent-Length: 4\r\n\r\nwhy?", 404, "why?", true)]
    [InlineData("HTTP/1.1 200 OK\r\nX-Kind: a\r\nContent-Length: 30\r\n\r\nhalf", 200, "", true)]
    [InlineData("nonsense", 0, "", true)]
    [InlineData("", 0, "", true)]
    [InlineData(null, 0, "", true)]
    public void Whatever_a_server_does_is_an_answer(string? wire, int status, string text, bool isError)
    {
        using var server = new LocalServer(wire);
        // A null answer leaves the caller hanging, so only the time limit ends that case. Both
        // limits are below the 30 seconds that Send waits.
        var request = new WebRequest(WebMethod.Get, new(server.Address)) { TimeLimit = TimeSpan.FromSeconds(wire is null ? 0.2 : 20) };
        var answer = Send(request);

        Assert.Equal((status, text, isError), (answer.Status, answer.Text, answer.Error is not null));
        if (status > 0) Assert.Equal("a", answer.Headers["x-kind"]);
    }

    [Fact]
    public void A_question_carries_its_headers_and_its_body()
    {
        using var server = new LocalServer(LocalServer.Answer("200 OK", ""));
        var request = new WebRequest(WebMethod.Post, new(server.Address + "place?q=1")) { Body = ("text/plain", "told"u8.ToArray()) };
        request.Headers["X-Kind"] = "a";
        Send(request);

        // The server notes a question before it answers, so it is there once Send has returned.
        var question = Assert.Single(server.Questions);
        Assert.StartsWith("POST /place?q=1 ", question);
        Assert.Contains("X-Kind: a\r\n", question);
        Assert.Contains("Content-Type: text/plain\r\n", question);
        Assert.EndsWith("\r\n\r\ntold", question);
    }

    [Theory]
    [InlineData("200 OK", "new")]
    [InlineData("500 Trouble", "old")]
    public void Only_a_good_answer_replaces_a_file(string status, string expected)
    {
        File.WriteAllText(file, "old");
        using var server = new LocalServer(LocalServer.Answer(status, "new"));
        var request = new WebRequest(WebMethod.Get, new(server.Address)) { File = file };
        Send(request);

        Assert.Equal(expected, File.ReadAllText(file));
        // Progress reaches 1 after a failure too.
        Assert.Equal(1, request.Progress);
    }

    [Theory]
    [InlineData("\0\0\b\u0001U", 8)] // a row of pixels in the plainest of all formats
    [InlineData("nonsense", null)]
    public void A_picture_comes_as_a_texture(string body, int? width)
    {
        using var server = new LocalServer(LocalServer.Answer("200 OK", body));
        var answer = Send(new(WebMethod.Get, new(server.Address)) { WantsTexture = true });

        Assert.Equal((width, width is null), (answer.Texture?.Width, answer.Error is not null));
    }

    [Fact]
    public void An_aborted_request_is_not_heard_of_again()
    {
        using var server = new LocalServer(null);
        var request = new WebRequest(WebMethod.Get, new(server.Address));
        request.Send(_ => Assert.Fail());
        request.Abort();

        Assert.True(request.IsDone);
        // Gives a late answer time to arrive and a frame in which to reach the callback, which
        // would fail the test.
        Thread.Sleep(50);
        stage.RunFrame();
    }

    WebAnswer Send(WebRequest request)
    {
        WebAnswer? answer = null;
        request.Send(given => answer = given);
        // The callback sets the variable that ends this loop. After 30 seconds the loop gives up
        // and null is returned.
        SpinWait.SpinUntil(() =>
        {
            stage.RunFrame();
            return answer is not null;
        }, TimeSpan.FromSeconds(30));
        return answer!;
    }
}
