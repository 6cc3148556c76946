using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Three souvenirs of a place: a sticker, a stamp and a key ring.</summary>
sealed class SouvenirRewards(int week) : KTREventRewards
{
    static readonly string[] frames = ["sticker", "stamp", "key-ring"];
    static readonly string[] things =
    [
        "snow-globe", "wooden-horse", "shell", "tea-tin", "knitted-hat", "lighthouse", "bell", "lantern", "clog", "leaf-mask", "music-box", "kite",
    ];

    public override bool hasBadgeReward => true;

    /// <param name="step">From 1 on, as the badges of other events.</param>
    public (Sprite Frame, Sprite Thing) GetBadgeSpriteForCustomStatusIndex(int step) =>
        (Load($"frame-{frames[step - 1]}"), Load($"souvenir-{things[(week * frames.Length + step - 1) % things.Length]}"));

    public override KTREventsRewardCollectionRewardBase AddTile(SceneObject shelf) =>
        EventsRewardCollectionView.AddTile<KTRTravelSouvenirRewardCollectionReward>(
            shelf, static (tile, size) => tile.souvenirs = tile.Object.AddElement("Souvenirs", things => things.TakeSize(size, size)));

    static Sprite Load(string picture) => Resources.Load<Sprite>($"Images/Travel/{picture}")!;
}
