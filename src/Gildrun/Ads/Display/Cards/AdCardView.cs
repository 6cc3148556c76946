using Gildrun.Ui.Kit;

namespace Gildrun.Ads;

/// <summary>A picture over the whole window. Words and a button stand on a dark panel, legible on any picture.</summary>
static class AdCardView
{
    public static readonly Template<AdCardElements> Any = Template.For<AdCardElements>("Advert", static card =>
    {
        var panel = card.AddCard().AddPanel(isNight: true);
        card.pictureButton = card.ground.MakePressable();
        card.title = panel.AddTitle("", Style.LightGold);
        card.text = panel.AddBody("", Style.Ivory);
        card.actionButton = panel.AddButton(ButtonStyle.Green, "");
        card.panel = panel;
    });
}
