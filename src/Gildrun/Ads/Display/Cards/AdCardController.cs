using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Ads;

/// <summary>A card with something to look at, one thing to do, and a cross.</summary>
public sealed class AdCardController : CardUI<AdCardElements>
{
    AdCard? content;

    /// <summary>The player wants what the card shows. It stays until its owner takes it away.</summary>
    public Action? acted { get; set; }

    protected override IReadOnlyList<Template<AdCardElements>> layoutPrefabs => [AdCardView.Any];

    public void Configure(AdCard shown)
    {
        content = shown;
        ForEachLayout(card =>
        {
            card.ground.Sprite = shown.picture();
            card.panel.Active = !shown.title.IsEmpty;
            card.pictureButton.Enabled = !card.panel.Active;
            (card.title.Text, card.text.Text, card.actionButton.label.Text) = (shown.title.Text, shown.text.Text, shown.action.Text);
        });
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        if (content is not null) Configure(content);
    }

    protected override void Connect(AdCardElements card)
    {
        card.pictureButton.Clicked.Add(() => acted.InvokeNullCheck());
        card.actionButton.Clicked.Add(() => acted.InvokeNullCheck());
        card.closeButton.Clicked.Add(Dismiss);
    }
}
