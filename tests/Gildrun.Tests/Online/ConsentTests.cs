/*
 * Checks the questions about privacy that stand before the game, from the loading scene to the
 * moment the main scene is loaded. Start builds a loop without painting for a country and replaces
 * the main scene with one that only sets hasBegun, so the tests can tell whether a player got
 * through. They answer through Shown, the popup that is active at that moment, and RunFor moves
 * the time on. Answers are kept in the preferences, which are cleared before and after each test
 * but not between two starts in one test.
 */
using Engine.Input;
using Gildrun.Online;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Tests.Online;

public sealed class ConsentTests : IDisposable
{
    Loop loop = null!;
    OffscreenHost host = null!;
    bool hasBegun;

    public ConsentTests() => Preferences.DeleteAll();

    public void Dispose()
    {
        Preferences.DeleteAll();
        KTRLoadingScreenController.instance.Object.DestroyNow();
        // The new loop itself isn't used; building it is what counts, so that the one of this test
        // doesn't stay the current one.
        _ = new Loop(new OffscreenHost());
    }

    [Theory]
    [InlineData("DE", "Do you agree")]
    [InlineData("US", "Don’t sell")]
    [InlineData("JP", "By choosing OK")]
    public void A_new_player_is_asked_once_in_the_words_of_their_country(string country, string words)
    {
        Start(country);
        Assert.Contains(words, Shown!.bodyText.Text);
        // Neither key may pass for an answer, since consent has to be a choice of the player.
        host.Send(HostEvent.KeyDown(Key.Escape), HostEvent.KeyDown(Key.Enter));
        RunFor(1);
        Assert.False(hasBegun);

        Press(Shown.mainButton);
        RunFor(1);
        Assert.True(hasBegun);

        // The preferences still hold the first answer, so this start has nothing to ask and goes
        // on by itself.
        Start(country);
        Assert.Null(Shown);
        RunFor(1);
        Assert.True(hasBegun);
    }

    [Fact]
    public void Whoever_declines_can_only_go_back()
    {
        Start("DE");
        var question = Shown!.bodyText.Text;
        Press(Shown.otherButton);
        Assert.False(Shown.otherButton.Object.Active);
        Assert.Contains("close the window", Shown.bodyText.Text);

        // In this view the main button leads back to the question and accepts nothing.
        Press(Shown.mainButton);
        RunFor(1);
        Assert.Equal((question, false), (Shown.bodyText.Text, hasBegun));
    }

    [Fact]
    public void A_double_click_answers_one_view_only()
    {
        Start("DE");
        RunFor(1);
        Span<Vector3> corners = stackalloc Vector3[4];
        // Corner 0 is the lower left and corner 2 the upper right, so the point lies 20 left of
        // the right edge, at half the height.
        Shown!.otherButton.Rect.GetWorldCorners(corners);
        // Below the right half of it lies the answer that leads back.
        host.Send(new HostEvent(HostEventKind.PointerMoved, new(corners[2].X - 20, (corners[0].Y + corners[2].Y) / 2)));
        // The second click comes 0.2 seconds after the first and lands on the button of the new
        // view, where it must do nothing.
        for (var click = 0; click < 2; click++)
        {
            host.Send(HostEvent.Press, HostEvent.Release);
            RunFor(0.2f);
        }
        Assert.Contains("close the window", Shown.bodyText.Text);

        // The next click comes about 0.7 seconds after the ignored one, when the view has been
        // there long enough to take it.
        RunFor(0.5f);
        host.Send(HostEvent.Press, HostEvent.Release);
        RunFor(0.2f);
        Assert.DoesNotContain("close the window", Shown.bodyText.Text);
    }

    [Fact]
    public void A_Californian_opts_out_behind_a_link_and_can_read_the_terms_there()
    {
        Start("US");
        Shown!.links["CCPA"]();
        var offer = Shown.bodyText.Text;
        Shown.links["TOS"]();
        Assert.Equal(LegalPages.TermsOfService, Shown.bodyText.Text);

        // Escape goes back one step, to the offer from which the terms were opened, and not to the
        // first question.
        host.Send(HostEvent.KeyDown(Key.Escape));
        RunFor(0.1f);
        Assert.Equal(offer, Shown.bodyText.Text);

        // Following the link alone changes nothing yet; this button confirms the opt-out and lets
        // the game begin.
        Press(Shown.mainButton);
        RunFor(1);
        Assert.True(hasBegun && KTRUserDataRightsFlags.CCPA_HasUserOptedOut());
    }

    /// <summary>
    /// A small window, an upright one and a very wide one: the popup has to fit by its width as
    /// well as by its height.
    /// </summary>
    [Theory]
    [InlineData(640, 480)]
    [InlineData(800, 1280)]
    [InlineData(2400, 600)]
    public void The_view_follows_the_window(int width, int height)
    {
        Start("DE");
        host.Resize(width, height);
        RunFor(0.1f);

        var window = new Rect(0, 0, width, height);
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var part in new[] { Shown!.welcome, Shown.title.Object, Shown.mainButton.Object, Shown.otherButton.Object })
        {
            // Two opposite corners are enough for an upright rectangle, and the name of the part
            // tells which one has left the window.
            part.Rect.GetWorldCorners(corners);
            Assert.True(window.Contains(new(corners[0].X, corners[0].Y)) && window.Contains(new(corners[2].X, corners[2].Y)), part.Name);
        }
    }

    [Theory]
    [InlineData("DE", false)]
    [InlineData("JP", true)]
    public void The_earlier_gate_lets_Europeans_decline_and_all_others_opt_out(string country, bool optsOut)
    {
        Start(country, "--show", LoadingScene.EarlierConsent);
        var question = Shown!.bodyText.Text;
        Shown.links["PP"]();
        Assert.Equal(LegalPages.PrivacyPolicy, Shown!.bodyText.Text);

        Press(Shown.mainButton);
        Assert.Equal(question, Shown!.bodyText.Text);
        // Europeans see a button to decline, the others a link to opt out. Both lead to another
        // view.
        if (optsOut) Shown.links["CCPA"]();
        else Press(Shown.otherButton);
        Assert.NotEqual(question, Shown!.bodyText.Text);

        // Back, and on.
        host.Send(HostEvent.KeyDown(Key.Escape));
        RunFor(0.1f);
        // Reading and going back must not have been noted as consent.
        Assert.Equal((question, false), (Shown!.bodyText.Text, hasBegun || KTRUserDataRightsFlags.HasUserConsented()));
        Press(Shown.mainButton);
        RunFor(1);
        Assert.True(hasBegun && KTRUserDataRightsFlags.HasUserConsented());
    }

    /// <summary>What the player can answer now.</summary>
    static KTRUserDataRightsConsentPopupController? Shown => Scenes.All<KTRUserDataRightsConsentPopupController>().LastOrDefault(static popup => popup.Object.ActiveInTree);

    void Start(string country, params string[] arguments)
    {
        // Set back so that a second start has to reach the main scene by itself.
        hasBegun = false;
        host = new() { Paints = false };
        loop = new(host, new Arguments(["--country", country, .. arguments]));
        Scenes.Register(LoadingScene.Name, LoadingScene.Build);
        // Stands in for the game: loading it builds nothing and only notes that the player got
        // through.
        Scenes.Register("Main", _ => hasBegun = true);
        Scenes.Load(LoadingScene.Name);
        RunFor(0.1f);
    }

    /// <summary>
    /// Moves the host's clock in steps of 0.05 seconds with one frame each, so 0.1 seconds are
    /// about two frames and no real time is waited for.
    /// </summary>
    void RunFor(float seconds)
    {
        for (var left = seconds; left > 0; left -= 0.05f)
        {
            host.Advance(0.05);
            loop.RunFrame();
        }
    }

    /// <summary>
    /// Calls the button's click directly, so it doesn't show whether a pointer could reach the
    /// button.
    /// </summary>
    void Press(KTRTMPButton button)
    {
        button.Clicked.Invoke();
        RunFor(0.1f);
    }
}
