using Gildrun.Ui;

namespace Gildrun.Ads;

public sealed class KTRDemographicAdElements : CardElements
{
    /// <summary>Each with its answers.</summary>
    public SceneObject agePromptContainer = null!, genderPromptContainer = null!;
    public KTRTMPButton[] ageButtons = [], genderButtons = [];

    /// <summary>Takes the place of the question once it is answered.</summary>
    public SceneObject confirmationPopupContainer = null!;
    public KTRTMPButton confirmationButton = null!;
    public KTRTMPButton privacyPolicyButton = null!, termsOfServiceButton = null!;
}
