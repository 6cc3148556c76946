using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>
/// For an edition that a partner gives out: shows the progress on this computer beside another one that is kept online. That edition says
/// what becomes of the choice; here both answers leave everything as it is.
/// </summary>
public sealed class KTRParvoloConflictResolutionPopup : PopupUI<KTRParvoloConflictResolutionElements>
{
    protected override IReadOnlyList<Template<KTRParvoloConflictResolutionElements>> layoutPrefabs => [ParvoloConflictView.Any];

    public void Configure(uint localLevel, DateTime localDate, uint cloudLevel, DateTime cloudDate) => ForEachLayout(popup =>
    {
        (popup.localLevelText.Text, popup.localDateText.Text) = Describe(localLevel, localDate);
        (popup.cloudLevelText.Text, popup.cloudDateText.Text) = Describe(cloudLevel, cloudDate);
    });

    protected override void Connect(KTRParvoloConflictResolutionElements popup)
    {
        popup.localButton.Clicked.Add(Dismiss);
        popup.cloudButton.Clicked.Add(Dismiss);
    }

    static (string Level, string Date) Describe(uint level, DateTime date) =>
        ($"{KTRLocalization.Get(LocKey.KTR.LEVEL)} {level}", KTRUtil.GetCultureAppropriateDateTimeString(date));
}
