/*
 * Builds the questions about age and gender, the thanks and the links in a single panel. Nothing
 * is hidden here; each step has its own container in KTRDemographicAdElements, so it can be shown
 * or hidden as a whole.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Ads;

/// <summary>A question, its answers one below the other, and what the player may want to read first.</summary>
static class DemographicAdView
{
    public static readonly Template<KTRDemographicAdElements> Any = Template.For<KTRDemographicAdElements>("Question", static card =>
    {
        var panel = card.AddCard().AddPanel();
        // The ground exists only after AddCard has run.
        card.ground.Sprite = Resources.Load<Sprite>("Images/Interface/backgrounds/linen");
        (card.agePromptContainer, card.ageButtons) = AddQuestion(panel, LocKey.KTR.DEMOGRAPHIC_AD_AGE_TITLE,
            LocKey.KTR.DEMOGRAPHIC_AD_AGE_1, LocKey.KTR.DEMOGRAPHIC_AD_AGE_2, LocKey.KTR.DEMOGRAPHIC_AD_AGE_3, LocKey.KTR.DEMOGRAPHIC_AD_AGE_4);
        (card.genderPromptContainer, card.genderButtons) = AddQuestion(panel, LocKey.KTR.DEMOGRAPHIC_AD_GENDER_TITLE,
            LocKey.KTR.DEMOGRAPHIC_AD_GENDER_1, LocKey.KTR.DEMOGRAPHIC_AD_GENDER_2);
        var thanks = card.confirmationPopupContainer = panel.AddColumn(Style.Gap);
        thanks.AddBody(LocKey.KTR.DEMOGRAPHIC_AD_CONFIRMATION);
        card.confirmationButton = thanks.AddButton(ButtonStyle.Green, LocKey.KTR.OK, Icons.Check);
        // The links belong to the panel and not to a step, so they don't vanish with one.
        var links = panel.AddButtonRow();
        card.privacyPolicyButton = links.AddTextLink(LocKey.KTR.PRIVACY_POLICY);
        card.termsOfServiceButton = links.AddTextLink(LocKey.KTR.TERMS_OF_SERVICE);
    });

    /// <summary>
    /// Returns the column with its buttons in the order of the answers: DEMOGRAPHIC_AD_AGE_3
    /// belongs to ageButtons[2].
    /// </summary>
    static (SceneObject, KTRTMPButton[]) AddQuestion(SceneObject panel, Wording question, params Wording[] answers)
    {
        var column = panel.AddColumn();
        column.AddTitle(question);
        // Select is lazy; spreading it into the array is what adds the buttons, once and in order.
        return (column, [.. answers.Select(answer => column.AddButton(ButtonStyle.Ivory, answer))]);
    }
}
