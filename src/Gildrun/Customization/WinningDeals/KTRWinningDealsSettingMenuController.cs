using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Customization;

/// <summary>Sets which part of all deals can surely be won. Every movement of the slider counts at once.</summary>
public sealed class KTRWinningDealsSettingMenuController : PanelUI<KTRWinningDealsSettingMenuElements>
{
    public Action? onDoneButtonPressed { get; set; }

    protected override IReadOnlyList<Template<KTRWinningDealsSettingMenuElements>> layoutPrefabs => [WinningDealsSettingView.Any];

    public void SetWinningDealsSettingAccessors(Func<float> getter, Action<float> setter) => ForEachLayout(view =>
    {
        Bind(view.slider, getter, value =>
        {
            setter(value);
            view.currentValueLabel.Text = Describe(value);
        });
        view.currentValueLabel.Text = Describe(getter());
    });

    /// <summary>In whole percent, halves to the even side.</summary>
    public static string Describe(float value) => (float)(Math.Round((double)value, 2) * 100) is > 0 and var percentage
        ? KTRLocalization.Get(LocKey.KTR.WINNING_DEALS_SETTING_PERCENTAGE, percentage)
        : KTRLocalization.Get(LocKey.KTR.WINNING_DEALS_SETTING_SELECT_EACH_TIME);

    protected override void Connect(KTRWinningDealsSettingMenuElements view) => view.doneButton.Clicked.Add(Close);

    protected override void Close()
    {
        base.Close();
        onDoneButtonPressed.InvokeNullCheck();
    }
}
