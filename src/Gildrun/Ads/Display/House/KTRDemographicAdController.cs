/*
 * Asks the player's age or gender on a card and swaps the question for a confirmation once an
 * answer is pressed. ConfigureForAdType picks the question before the card is shown, while Connect
 * wires up the buttons of each layout. All answers share one handler without arguments, so it
 * can't tell which was chosen.
 */
using Gildrun.Core;
using Gildrun.Ui;
using static Gildrun.Ads.KTRInternalAdDisplayManager;

namespace Gildrun.Ads;

/// <summary>Asks something about the player. An answer is reported as such, but kept nowhere.</summary>
public sealed class KTRDemographicAdController : CardUI<KTRDemographicAdElements>
{
    public Action? onResponseRecorded { get; set; }

    protected override IReadOnlyList<Template<KTRDemographicAdElements>> layoutPrefabs => [DemographicAdView.Any];

    public void ConfigureForAdType(DemographicAdType type) => ForEachLayout(card =>
    {
        card.agePromptContainer.Active = type == DemographicAdType.Age;
        card.genderPromptContainer.Active = type == DemographicAdType.Gender;
        card.confirmationPopupContainer.Active = false;
    });

    protected override void Connect(KTRDemographicAdElements card)
    {
        foreach (var answer in (KTRTMPButton[])[.. card.ageButtons, .. card.genderButtons]) answer.Clicked.Add(OnResponseButtonPressed);
        card.closeButton.Clicked.Add(Dismiss);
        card.confirmationButton.Clicked.Add(Dismiss);
        card.privacyPolicyButton.Clicked.Add(KTRGameManagerBase.ShowPrivacyPolicy);
        card.termsOfServiceButton.Clicked.Add(KTRGameManagerBase.ShowDrellwickTermsOfService);
    }

    void OnResponseButtonPressed()
    {
        ForEachLayout(static card =>
        {
            card.agePromptContainer.Active = card.genderPromptContainer.Active = false;
            card.confirmationPopupContainer.Active = true;
        });
        // Raised while the card is still open, since an answer doesn't dismiss it: that takes the
        // close or confirmation button.
        onResponseRecorded.InvokeNullCheck();
    }
}
