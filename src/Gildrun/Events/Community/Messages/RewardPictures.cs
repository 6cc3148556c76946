using Gildrun.CardGame;
using Gildrun.Customization;
using Gildrun.Progression;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Pictures of looks side by side, each in the shape of its kind.</summary>
static class RewardPictures
{
    const int Most = 3;
    const float BackgroundRatio = 1.5f;

    static readonly KTRVisualCustomizationRewardType[] order =
        [KTRVisualCustomizationRewardType.Background, KTRVisualCustomizationRewardType.CardBack, KTRVisualCustomizationRewardType.CardFace];

    public static SceneObject AddRow(SceneObject parent) => parent.AddElement("Rewards", static row => row.StandInRow(Style.Close, ChildAlignment.MiddleCenter));

    /// <summary>Shows some of those that the game has: one of each kind, as far as there are any.</summary>
    public static void Show(SceneObject row, IEnumerable<KTRCommunityEventTierReward> rewards, float height)
    {
        foreach (var reward in Choose(rewards.Where(static reward => reward.GetResourceDefinitionForReward() is not null)))
        {
            var width = height * (reward.type == KTRVisualCustomizationRewardType.Background ? BackgroundRatio : KTRPlayfieldPositioner.CARD_WIDTH_HEIGHT_RATIO);
            Show(row.AddPicture(null, width, height), reward);
        }
    }

    /// <summary>Without a picture where the game has no such look.</summary>
    public static LookPicture Show(Picture picture, KTRCommunityEventTierReward reward)
    {
        picture.KeepsAspect = false;
        // Cards have round corners of their own.
        if (reward.type == KTRVisualCustomizationRewardType.Background) picture.Object.AddCover("Corners", Frames.PictureCorners);
        var shown = picture.Object.Add<LookPicture>();
        if (reward.optionalResourcesPathName != "" && Resources.Load<Texture>(reward.optionalResourcesPathName) is { } own) shown.Replace(own, alsoResetUvs: true);
        else if (reward.GetResourceDefinitionForReward() is { } look) shown.Show(look, look.GetCustomizationUIAssetNames()[0]);
        return shown;
    }

    internal static IEnumerable<KTRCommunityEventTierReward> Choose(IEnumerable<KTRCommunityEventTierReward> rewards)
    {
        KTRCommunityEventTierReward[] all = [.. rewards];
        return all.DistinctBy(static reward => reward.type).Union(all).Take(Most).OrderBy(static reward => Array.IndexOf(order, reward.type));
    }
}
