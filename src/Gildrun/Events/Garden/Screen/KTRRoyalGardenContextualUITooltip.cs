using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>A bubble that says something about what was touched. It stands beside what it points to, and so covers nothing that can be watered.</summary>
public sealed class KTRRoyalGardenContextualUITooltip : Component
{
    const float FadeTime = 0.12f;
    const float Width = 620, Padding = 44;
    const float TipSize = 96, TipOverlap = 24, TipMargin = 40;

    Group group = null!;
    Label words = null!;

    public bool isShown { get; private set; }

    public static KTRRoyalGardenContextualUITooltip AddTo(SceneObject screen) => screen.AddElement("Bubble", made =>
    {
        made.Rect.Pivot = new(0, 0.5f);
        made.TakeSize(Width, 0);
        made.Add<Picture>(picture => (picture.Sprite, picture.TakesHits) = (GardenPictures.Load("bubble", border: 48), false));
        made.StandInColumn(0).Padding = new(Padding);
        made.Add<ContentFitter>(fitter => fitter.Height = Fit.Preferred);
        made.Add<KTRRoyalGardenContextualUITooltip>(bubble =>
        {
            bubble.group = made.Add<Group>(group => (group.Alpha, group.TakesHits) = (0, false));
            bubble.words = made.AddText(Style.SecondText with { Align = TextAlign.Center }, "");
            made.AddPicture(GardenPictures.Load("bubble-tip-left"), TipSize, TipSize).Object.Pin(new(0, 0.5f), new(TipOverlap - TipSize / 2, 0));
        });
    }).Get<KTRRoyalGardenContextualUITooltip>()!;

    /// <param name="tip">To where it points, from the middle of the canvas.</param>
    public void Show(string text, Vector2 tip)
    {
        (isShown, words.Text, Rect.AnchoredPosition) = (true, text, tip + new Vector2(TipSize - TipOverlap - TipMargin, 0));
        group.FadeTo(1, FadeTime);
    }

    public void Dismiss()
    {
        isShown = false;
        group.FadeTo(0, FadeTime);
    }
}
