using Gildrun.Online;

namespace Gildrun.Engagement;

/// <summary>The games of one tray: which there are, in which order, and which of them stands in which place.</summary>
public sealed class PromotedGames(KTRWebImageCache images, string[] tags)
{
    const int LongestPictureSide = 320;

    readonly Dictionary<string, (KTRCrossPromoSpotData Game, Sprite Picture)> assigned = [];
    KTRCrossPromoJsonConfigObject.CrossPromoTray description = new();
    List<KTRCrossPromoSpotData> games = [];
    int currentIndex;

    public IReadOnlyList<string> Tags => tags;
    public string OpenTracker => description.qvxTrayOpenTracker;
    public string OrderTracker => description.qvxPromotionOrderTracker;
    public string BadgeId => description.badgeId;

    /// <summary>Which game comes first; for a single place, which has another one each time.</summary>
    public int First { get; set; }
    public bool HasAny => assigned.Count > 0;
    public bool HasOrderings => description.promotionOrderings.Length > 0;

    /// <summary>Null while the place is empty.</summary>
    public (KTRCrossPromoSpotData Game, Sprite Picture)? At(string tag) => assigned.TryGetValue(tag, out var found) ? found : null;

    /// <summary>Takes over what the server says, and asks for the pictures.</summary>
    public void Take(KTRCrossPromoJsonConfigObject.CrossPromoTray newDescription)
    {
        (description, currentIndex) = (newDescription, 0);
        games = Sort(Valid);
        foreach (var game in games) images.CacheImage(game.imageUrl);
    }

    /// <summary>Games that the next ordering leaves out are not there until the one after it.</summary>
    public void TakeNextOrdering()
    {
        var ordering = description.promotionOrderings[currentIndex++ % description.promotionOrderings.Length];
        games = Sort(ordering.orderedPromotionIds.Select(id => Valid.FirstOrDefault(game => game.id == id)).OfType<KTRCrossPromoSpotData>());
    }

    /// <summary>Fills the places anew, as far as pictures are here.</summary>
    public void AssignAll()
    {
        Clear();
        var places = new Queue<string>(tags);
        var first = First % Math.Max(1, games.Count);
        foreach (var game in games.Skip(first).Concat(games.Take(first)))
        {
            if (places.Count == 0) return;
            if (images.IsImageCached(game.imageUrl) && Photo.Load(images.GetFilepathForUrl(game.imageUrl), LongestPictureSide) is { } picture)
                assigned.Add(places.Dequeue(), (game, new(picture)));
        }
    }

    public void Clear()
    {
        foreach (var (_, picture) in assigned.Values) picture.Texture.Destroy();
        assigned.Clear();
    }

    IEnumerable<KTRCrossPromoSpotData> Valid => description.promotions.OfType<KTRCrossPromoSpotData>().Where(static game => game.isValid);

    static List<KTRCrossPromoSpotData> Sort(IEnumerable<KTRCrossPromoSpotData> games) => [.. games.OrderBy(static game => game.GoesToBack)];
}
