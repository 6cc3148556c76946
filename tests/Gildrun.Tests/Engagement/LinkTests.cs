/*
 * Tests how links from outside, from notifications and from the game itself find the feature
 * registered for their key. Register ties a recording Feature to a key, a type and a usage limit.
 * A link that comes in is kept as pending and offered while the stage runs or when a view closes,
 * until the feature handles or cancels it.
 */
using Gildrun.Engagement;
using static Gildrun.Engagement.KTRLinkManager;

namespace Gildrun.Tests.Engagement;

public sealed class LinkTests : IDisposable
{
    /// <summary>
    /// Notes each question with its value and context. The answer can be changed during a test, so
    /// the same feature can first wait and later handle.
    /// </summary>
    sealed class Feature(LinkStatus answer) : KTRILinkHandler
    {
        public readonly List<(string? Value, HandlingContext Context)> asked = [];
        public LinkStatus answer = answer;

        public LinkStatus AttemptHandleLink(PendingLink pendingLink, HandlingContext context)
        {
            asked.Add((pendingLink.handledValue, context));
            return answer;
        }
    }

    /// <summary>
    /// AfterStartupPrompts is left out on purpose by the tests, so an attempt in that context does
    /// not reach the feature.
    /// </summary>
    const HandlingContext Usual = HandlingContext.LinkReceived | HandlingContext.ViewDismissed;

    readonly GameStage stage = new(arguments: ["--events", Path.Combine(Folders.Data, "events")]);

    static KTRLinkManager Links => KTRLinkManager.instance;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Keys are unescaped and put in small letters, so "A%20B=f" replaces the earlier "a b".
    /// Entries with an empty value, no key or two equals signs drop out, but a bare word such as x
    /// stays with an empty value.
    /// </summary>
    [Theory]
    [InlineData("gildrun://launch?C=Spring&x", "c=Spring x=")]
    [InlineData("a%20b=c%26d&k=&a=b=c&&=e&A%20B=f", "a b=f")]
    [InlineData("gildrun://launch", "gildrun://launch=")]
    public void Links_are_read(string link, string query) =>
        Assert.Equal(query, string.Join(' ', ParseUrlQueryString(link).Select(static entry => $"{entry.Key}={entry.Value}")));

    [Fact]
    public void A_link_waits_until_its_feature_serves_it_and_counts_once()
    {
        var feature = Register("GIFT", LinkStatus.Wait, LinkUsageLimit.OncePerSession);
        Assert.True(Links.OnDeepLinkReceived("gildrun://launch?gift=1&pid=shop"));
        // Receiving a link does not ask the feature yet; that happens in the frames that follow.
        Assert.Empty(feature.asked);
        stage.RunFor(0.1f);
        Assert.False(Links.AttemptHandleLink(HandlingContext.AfterStartupPrompts));
        Assert.True(Links.IsLinkPending("gift", "1"));

        feature.answer = LinkStatus.Handle;
        Links.OnViewDismissed();
        Assert.Equal([("1", HandlingContext.LinkReceived), ("1", HandlingContext.ViewDismissed)], feature.asked);
        // The limit goes by value: gift=1 has been served in this session and is refused, gift=2
        // is new. The refused one still counts as opened, which makes three DLOpen events but one
        // success.
        Assert.False(Links.OnDeepLinkReceived("gildrun://launch?gift=1"));
        Assert.True(Links.OnDeepLinkReceived("gildrun://launch?gift=2"));

        var events = GameStage.TakeEvents().ToLookup(static told => told["td_session_event"]);
        Assert.Equal(3, events["DLOpen"].Count());
        Assert.Equal("shop", events["DLSuccess"].Single()["parameter_deep_link_source"]);
    }

    [Fact]
    public void Reminders_and_features_reach_only_those_who_wait_for_them()
    {
        var reminded = Register("isReminder", LinkStatus.Handle, type: LinkType.Notification);
        var merged = Register("merge", LinkStatus.Cancel, type: LinkType.Internal);
        // The notification also carries the key merge, but that feature is registered for internal
        // links. It is therefore asked once, by "Merge", whose capital makes no difference.
        Assert.True(Links.OnNotificationReceived(new Dictionary<string, object?> { ["isReminder"] = true, ["merge"] = 1 }));
        Assert.True(Links.TriggerInternalLink("Merge", "now"));
        stage.RunFor(0.1f);
        Assert.Equal((1, "now"), (reminded.asked.Count, merged.asked.Single().Value));
    }

    [Fact]
    public void A_feature_that_fails_or_sends_links_itself_holds_up_nobody()
    {
        Links.RegisterLinkHandler(new Failing(), LinkType.Internal, "first", Usual, LinkUsageLimit.Unlimited);
        var second = Register("second", LinkStatus.Handle, type: LinkType.Internal);
        Links.TriggerInternalLink("first", "");
        stage.RunFor(0.2f);
        Assert.Single(second.asked);
        Assert.False(Links.IsLinkPending("first", ""));
    }

    sealed class Failing : KTRILinkHandler
    {
        public LinkStatus AttemptHandleLink(PendingLink pendingLink, HandlingContext context)
        {
            // This adds a link while the manager is still working through the pending ones, and
            // then fails. The new link must still be served, and the failed one must not stay
            // pending.
            Links.TriggerInternalLink("second", "");
            throw new InvalidOperationException("Not today");
        }
    }

    static Feature Register(string key, LinkStatus answer, LinkUsageLimit limit = LinkUsageLimit.Unlimited, LinkType type = LinkType.DeepLink)
    {
        var feature = new Feature(answer);
        Links.RegisterLinkHandler(feature, type, key, Usual, limit);
        return feature;
    }
}
