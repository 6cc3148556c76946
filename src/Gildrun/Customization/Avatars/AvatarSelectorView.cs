/*
 * Builds the layout of the avatar selector: a panel with texts, the picture carousel, a row for
 * the nickname and two buttons. The template stores each part in the elements object, through
 * which KTRAvatarSelectorController fills and connects them.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

static class AvatarSelectorView
{
    const float CarouselHeight = 420;

    public static readonly Template<KTRAvatarSelectorElements> Any = Template.For<KTRAvatarSelectorElements>("Avatars", static view =>
    {
        var panel = view.AddPanel(LocKey.KTR.AVATAR_SELECTOR_TITLE, Style.ListWidth);
        view.headerText = panel.AddBody(LocKey.KTR.AVATAR_SELECTOR_HEADER);
        view.carousel = AddCarousel(panel);
        view.footerText = panel.AddBody(LocKey.KTR.CHOOSE_A_PROFILE_IMAGE_DESC);
        view.editNameButton = panel.AddLinkRow(LocKey.KTR.NICKNAME_EDIT_SETTINGS, Icons.Person);
        var buttons = panel.AddButtonRow();
        view.backButton = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.CANCEL);
        view.doneButton = buttons.AddButton(ButtonStyle.Green, LocKey.KTR.DONE, Icons.Check);
    });

    /// <summary>
    /// Scroll view, scroller and carousel sit on the same row object; only the content is an object
    /// of its own.
    /// </summary>
    static AvatarCarousel AddCarousel(SceneObject panel) => panel.AddElement("Carousel", static row =>
    {
        row.Add<LayoutElement>(static size => (size.PreferredHeight, size.FlexibleWidth) = (CarouselHeight, 1));
        var content = SceneObject.ForInterface("Content", row);
        row.Add<ScrollView>(scroll => scroll.Content = content.Rect);
        var list = row.Add<KTRCarouselScroller>(static list => list.Direction = Axis.Horizontal);
        // The carousel attaches its tap handler to the scroller in OnCreated, so it needs this
        // reference by then.
        row.Add<AvatarCarousel>(carousel => carousel.scroller = list);
    }).Get<AvatarCarousel>()!;
}
