namespace Gildrun.Progression;

/// <summary>The looks of this game that nobody has from the start.</summary>
static class GildrunRewards
{
    public static readonly KTRVisualCustomizationReward[] All = [new KTRCardBackReward("gilt", cardBackId: 1000, "img_messagebox_success")];
}
