/*
 * Sends web requests to a small local server and checks what goes out and what comes back. Ask
 * starts a request, and RunUntil then runs frames of the loop until the callback has added to
 * answers, since answers arrive while the loop runs. The server keeps the questions it got, so the
 * tests can compare the raw text. LogLines gathers what is logged meanwhile.
 */
using System.Net;
using Engine.Tests.Web;
using Gildrun.Online;
using Gildrun.Tests.Core;
using static Gildrun.Online.KTRRESTParameter.KTRParameterType;

namespace Gildrun.Tests.Online;

public sealed class RequestTests : IDisposable
{
    readonly Loop loop = new(new OffscreenHost());
    readonly List<KTRRESTResponse> answers = [];
    readonly LogLines log = [];

    public void Dispose()
    {
        log.Dispose();
        _ = new Loop(new OffscreenHost());
    }

    /// <summary>
    /// Two slashes become one, a lacking one is put in, and with an empty path the address stays as
    /// it is, query included.
    /// </summary>
    [Theory]
    [InlineData("api/", "/items/x", "/api/items/x")]
    [InlineData("api", "items/x", "/api/items/x")]
    [InlineData("api?v=1", "", "/api?v=1")]
    public void Address_and_path_meet_in_one_slash(string folder, string path, string asked)
    {
        using var server = new LocalServer(LocalServer.Answer("200 OK", "fine"));
        Ask(WebMethod.Get, server.Address + folder, path);
        Assert.StartsWith($"GET {asked} ", server.Questions.Single());
        Assert.Equal((HttpStatusCode.OK, "fine", null), (answers[0].statusCode, answers[0].content, answers[0].errorMessage));
    }

    [Fact]
    public void Parameters_go_into_the_address_the_head_or_the_body()
    {
        using var server = new LocalServer(LocalServer.Answer("404 Not found", "why"));
        // A parameter without a type goes into the query, where null becomes an empty value. An
        // UploadData parameter is named by its content type. Of two such, the later one makes the
        // body: "ü" follows the head directly and "1" is not sent.
        Ask(WebMethod.Post, server.Address, "", new("A", 1, HttpHeader), new("k1", "a b"), new("first", "1", UploadData), new("text/plain", "ü", UploadData), new("k2", null));

        var question = server.Questions.Single();
        Assert.StartsWith("POST /?k1=a%20b&k2= ", question);
        Assert.Contains("A: 1\r\n", question);
        Assert.Contains("Content-Type: text/plain\r\n", question);
        Assert.EndsWith("\r\n\r\nü", question);
        // The text that comes with an error status is still handed over.
        Assert.Equal((KTRResponseStatus.Error, HttpStatusCode.NotFound, "why"), (answers[0].responseStatus, answers[0].statusCode, answers[0].content));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("/srv")]
    [InlineData("http://a:b")]
    public void Without_an_address_the_answer_is_there_at_once(string? address)
    {
        // No frame is run here, so the callback must have been called before the method returned
        // null.
        Assert.Null(KTRNetworkingManager.ExecuteAsyncRESTRequest(WebMethod.Get, address, "/path", answers.Add));
        Assert.Equal((HttpStatusCode.Unauthorized, "There was an exception requesting /path"), (answers.Single().statusCode, answers[0].errorMessage));
        Assert.Single(log);

        // Starts as true, so that false proves the callback was called.
        var isThere = true;
        Assert.Null(KTRNetworkingManager.DownloadImageUrlToFile(address + "/path", "unused", 1, given => isThere = given));
        Assert.False(isThere);
    }

    [Fact]
    public void A_server_that_hangs_is_told_from_one_that_fails()
    {
        using var server = new LocalServer(answer: null);
        // One second is far below the 30 that RunUntil allows, so the request ends by its own
        // limit and not by the test's.
        KTRNetworkingManager.ExecuteAsyncRESTRequest(WebMethod.Get, server.Address, "", answers.Add, [], timeOutSeconds: 1);
        RunUntil(() => answers.Count > 0);
        Assert.Equal(KTRResponseStatus.TimedOut, answers[0].responseStatus);
    }

    /// <summary>
    /// Measured against June 2026, the first token is still good and serves the third call too. The
    /// second has ended, so the third call asks again. An answer without an end or without sense
    /// gives an empty token, which isn't kept either.
    /// </summary>
    [Theory]
    [InlineData("""{"token": "t", "expiresAt": "2027-01-01T00:00:00Z"}""", "t", 1)]
    [InlineData("""{"token": "t", "expiresAt": "2026-01-01T00:00:00Z"}""", "t", 2)]
    [InlineData("""{"token": "t"}""", "", 2)]
    [InlineData("nonsense", "", 2)]
    public void Callers_share_a_token_until_it_ends(string answer, string expected, int requests)
    {
        using var server = new LocalServer(LocalServer.Answer("200 OK", answer));
        var token = new KTRNetworkAppToken(new("App", "1.0", "Shared", "Secret"), server.Address, "token");
        var tokens = new List<string>();
        var now = new DateTime(2026, 6, 1);

        // Both calls come before any frame has run. The second joins the request under way, which
        // is why even the worst row counts two requests and not three.
        token.GetTokenAsync(now, tokens.Add);
        token.GetTokenAsync(now, tokens.Add);
        RunUntil(() => tokens.Count == 2);
        token.GetTokenAsync(now, tokens.Add);
        RunUntil(() => tokens.Count == 3);

        Assert.Equal([expected, expected, expected], tokens);
        Assert.Equal(requests, server.Questions.Count);
        // The application's name and the shared key go out in small letters. The nonce is left out
        // of the comparison.
        Assert.StartsWith("GET /token?applicationId=app&semanticVersion=1.0&sharedKey=shared&nonce=", server.Questions[0]);
    }

    /// <summary>
    /// The fixed result pins down both the encoding and the order of the texts. Changing either
    /// gives another signature.
    /// </summary>
    [Fact]
    public void A_signature_is_made_of_texts_in_two_bytes_a_letter() =>
        Assert.Equal("RYem3LSKB/83cBEuoEXrlUGJ+GXTrO1c11eY3pyoWZc=", KTRNetworkAppToken.GenerateIdentitySignature("key", "a", "1.0", "b"));

    void Ask(WebMethod verb, string address, string path, params KTRRESTParameter[] parameters)
    {
        KTRNetworkingManager.ExecuteAsyncRESTRequest(verb, address, path, answers.Add, parameters);
        RunUntil(() => answers.Count > 0);
    }

    /// <summary>
    /// Fails the test after 30 seconds instead of hanging when the condition never comes true.
    /// </summary>
    void RunUntil(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
    {
        loop.RunFrame();
        return condition();
    }, TimeSpan.FromSeconds(30)));
}
