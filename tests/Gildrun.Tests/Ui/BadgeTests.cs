/*
 * Checks how KTRBadge attaches to an element, where it sits and how it goes away. The constructor
 * puts a tween manager and a button on a canvas, inside a loop that the field initialiser has
 * already made; scene objects are created without being handed a loop, so that order matters.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Tests.Ui;

public sealed class BadgeTests : IDisposable
{
    readonly Loop loop = new(new OffscreenHost(1280, 800));
    readonly SceneObject button;

    public BadgeTests()
    {
        new SceneObject("Tweens").Add<KTRTweenManager>();
        button = SceneObject.ForInterface("Button", SceneObject.ForInterface("Canvas").Add<Canvas>().Object);
    }

    public void Dispose() => _ = new Loop(new OffscreenHost());

    [Fact]
    public void An_element_carries_one_badge_at_most_also_while_it_is_hidden()
    {
        KTRBadge.Attach(button);
        // The second call leaves one badge, the one it returns. The search includes inactive
        // objects, so a first badge that was merely hidden would be found.
        var second = KTRBadge.Attach(button, useDefaultText: false);
        Assert.Equal([second], button.AllInChildren<KTRBadge>(inactiveToo: true));
        Assert.False(second.textComponent.Object.ActiveInTree);

        // Removal has to work on a hidden button too; the child is looked for after the next
        // frame.
        button.Active = false;
        KTRBadge.Remove(button);
        loop.RunFrame();
        Assert.Empty(button.Children);
    }

    [Theory]
    [InlineData(KTRBadge.Location.TopRight, 50, 30)]
    [InlineData(KTRBadge.Location.BottomLeft, -50, -30)]
    [InlineData(KTRBadge.Location.MiddleRight, 50, 0)]
    [InlineData((KTRBadge.Location)9, 0, 0)]
    public void The_element_says_where_its_badge_sits(KTRBadge.Location place, float x, float y)
    {
        // Places count from the middle of the button, so its edges lie at 50 and 30. TopRight with
        // the offset gives (53, 34), BottomLeft (-47, -26), and an undefined place the middle, (3,
        // 4).
        button.Rect.SizeOffset = new(100, 60);
        button.Add<KTRBadgeOptions>(options => options.badgeOptions = new(place, offset: new(3, 4), scale: 2));
        var badge = KTRBadge.Attach(button);

        Assert.Equal(new Vector3(x + 3, y + 4, 0), badge.Rect.LocalPosition);
        Assert.Equal(2, badge.Rect.LocalScale.X);
    }

    [Fact]
    public void A_badge_stands_beside_the_words_of_a_label_not_beside_its_room()
    {
        var label = button.Add<Label>(label => (label.Style, label.Text) = (Style.ButtonText, "Deal"));
        button.Rect.SizeOffset = new(1000, 60);
        var badge = KTRBadge.Attach(button);
        // The room of the label reaches to 500 on the right, but the badge is placed from half the
        // preferred size of its text, plus the offset.
        badge.SetPositionWithPreferredValues(label, KTRBadge.Location.TopRight, PivotPreset.MiddleLeft, new(10, -10));

        Assert.Equal(label.PreferredSize.X / 2 + 10, badge.Rect.LocalPosition.X, 0.01f);
        Assert.Equal(label.PreferredSize.Y / 2 - 10, badge.Rect.LocalPosition.Y, 0.01f);
    }
}
