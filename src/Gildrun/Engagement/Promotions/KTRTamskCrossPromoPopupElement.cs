/*
 * Holds the places that the template creates and Configure fills.
 */
using Gildrun.Ui;

namespace Gildrun.Engagement;

public sealed class KTRTamskCrossPromoPopupElement : PanelElements
{
    public KTRTamskCrossPromoButton[] tamskCrossPromoButtons = [];
}
