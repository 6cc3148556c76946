using Gildrun.Ui.Kit;

namespace Gildrun.Ads;

/// <summary>What a card shows: a picture, and a few words on it. Without a title it is the picture that can be pressed.</summary>
/// <param name="picture">Asked anew when the window turns.</param>
public sealed record AdCard(Func<Sprite?> picture, Wording title = default, Wording text = default, Wording action = default);
