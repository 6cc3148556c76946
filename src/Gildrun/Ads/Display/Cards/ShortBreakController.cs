/*
 * Shows a random picture and text, and counts real time until Duration is reached. Init makes the
 * choice, DoUpdate advances the time, and ShowTime carries it to the ring and the buttons. Cross,
 * take button and back key all just dismiss the card; whether the player has earned anything
 * depends on the time alone. ViewWillBeDismissed stores that in hasStayed before gone is called,
 * where CardAdverts reads it.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Ads;

/// <summary>Takes the place of a video: something to look at while a ring fills. Whoever stays until then can take the reward.</summary>
public sealed class ShortBreakController : CardUI<ShortBreakElements>
{
    const float Duration = 3;
    const float PulseScale = 1.06f, PulseTime = 0.12f;

    /// <summary>
    /// File names in pairs, drawn together so that an animal always comes with its own table.
    /// </summary>
    static readonly (string Animal, string Table)[] pictures =
    [
        ("p13", "autumn"), ("p14", "snow-night"), ("p15", "heather"), ("p16", "lake"), ("p17", "harbour"), ("p18", "northern-lights"),
        ("p19", "orchard"), ("p20", "rye"), ("p21", "spruce"), ("p22", "rain"), ("p23", "cellar"), ("p24", "midsummer"),
    ];

    static readonly LocKey.KTR[] texts =
    [
        LocKey.KTR.REWARDED_AD_CARD_TEXT_1, LocKey.KTR.REWARDED_AD_CARD_TEXT_2, LocKey.KTR.REWARDED_AD_CARD_TEXT_3,
        LocKey.KTR.REWARDED_AD_CARD_TEXT_4, LocKey.KTR.REWARDED_AD_CARD_TEXT_5, LocKey.KTR.REWARDED_AD_CARD_TEXT_6,
    ];

    float time;

    /// <summary>Whether the player has stayed to the end; null until they leave.</summary>
    public bool? hasStayed { get; private set; }

    bool IsOver => time >= Duration;

    protected override IReadOnlyList<Template<ShortBreakElements>> layoutPrefabs => [ShortBreakView.Any];

    public override void Init(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        var (animal, table) = pictures[Dice.Next(0, pictures.Length)];
        var text = KTRLocalization.Get(texts[Dice.Next(0, texts.Length)]);
        // One choice for all layouts, so the card keeps its picture and words when the layout
        // changes.
        ForEachLayout(card =>
        {
            card.animal.Sprite = Resources.Load<Sprite>($"Images/People/{animal}");
            card.ground.Sprite = Resources.Load<Sprite>($"Images/Interface/backgrounds/{table}");
            card.text.Text = text;
        });
        // Puts ring and buttons in their starting state before the first update.
        ShowTime();
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        // Time stands still once the ring is full or the player has left.
        if (IsOver || hasStayed is not null) return;

        time += timeVals.deltaRealTime;
        ShowTime();
        // Reached with IsOver true only in the update that crosses the limit, so the animal pulses
        // once.
        if (IsOver) currentlyDisplayedElement.animal.Transform.Pulse(PulseScale, PulseTime, Easing.QuadOut);
    }

    /// <summary>
    /// Unlike the base class, which swallows the key, this closes the card: after 2 seconds
    /// hasStayed becomes false, after 3 it becomes true.
    /// </summary>
    public override bool HandleBackButtonPressed()
    {
        Dismiss();
        return true;
    }

    // Whoever closes the card at the last moment has closed it.
    public override void ViewWillBeDismissed() => hasStayed = IsOver;

    protected override void Connect(ShortBreakElements card)
    {
        card.closeButton.Clicked.Add(Dismiss);
        card.takeButton.Clicked.Add(Dismiss);
    }

    void ShowTime() => ForEachLayout(card =>
    {
        // The last step can overshoot: 3.02 of 3 seconds would be more than a full ring.
        card.ring.Filled = MathF.Min(1, time / Duration);
        card.takeButton.Interactable = IsOver;
        // The cross goes as the take button comes to life, so the two never work at the same time.
        card.closeButton.Object.Active = !IsOver;
    });
}
