/*
 * Holds a week's pictures and serves as its own set of assets for the event hub and the prompts.
 * The order of the pictures is their index, the one that KTRJigsawEventInstance counts through and
 * saves under. Changing the order would therefore show other pictures for progress already saved.
 */
using Gildrun.Core;
using Gildrun.MiniGames;

namespace Gildrun.Events;

/// <summary>A week's pictures, in the order in which the player puts them together.</summary>
public sealed class KTRJigsawEventDefinition(params KTRJigsawPuzzleAssets[] pictures) : KTREventDefinitionSO, KTRIEventAssets
{
    static readonly KTREventHubWidgetThemeDefinition theme = new(Color.FromHex("#D9B98A"), Color.FromHex("#7A4A2B"));

    public IReadOnlyList<KTRJigsawPuzzleAssets> jigsawPuzzleAssets => pictures;
    public override KTRIEventAssets assets => this;
    public override KTREventRewards rewards { get; } = new KTRJigsawEventRewards();

    /// <summary>
    /// The first picture stands for the week however far the player is, so a definition needs at
    /// least one.
    /// </summary>
    public Sprite eventHubIcon => pictures[0].eventIcon;
    public Sprite? eventHubIconCompleted => eventHubIcon;
    public Sprite? eventHubIconShadow => null;
    public Sprite? eventHubLockedOverlay => null;
    public Sprite? eventHubBackground => Resources.Load<Sprite>(KTRJigsawEventProgressView.TablePicture);
    public Sprite playfieldButtonIcon => eventHubIcon;
    public Sprite eventPromptIcon => eventHubIcon;

    /// <summary>A picture that is still to be finished.</summary>
    public Sprite? eventHubIconBarEmptyIcon => GamePictures.Load("jigsaw");

    /// <summary>
    /// Null for an index without a picture, which is logged as well.
    /// </summary>
    public Sprite? GetEventHubBarIcon(int index) => GetPuzzleAssetsForIndex(index)?.puzzleThumbnail;
    public override KTREventHubWidgetThemeDefinition GetEventHubTheme() => theme;

    public KTRJigsawPuzzleAssets? GetPuzzleAssetsForIndex(int index)
    {
        // With three pictures 0 to 2 are valid; -1 or 3 is logged and gives null, where plain
        // indexing would throw.
        if (index >= 0 && index < pictures.Length) return pictures[index];

        KTRLogger.LogErrorFormat("Invalid Puzzle Index ({0}) for Jigsaw Assets ({1})", index, definitionId);
        return null;
    }
}
