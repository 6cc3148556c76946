using Gildrun.Online;

namespace Gildrun.Core;

public static partial class KTRUtil
{
    /// <summary>Begins a mail in the player's own program for that; false when there is none.</summary>
    public static bool OpenEmail(string address, string subject, string body) =>
        App.OpenLink($"mailto:{address}?subject={EscapeStringForEmail(subject)}&body={EscapeStringForEmail(body)}");

    /// <summary>Tells whoever counts such clicks. With which number for adverts a player is known stays out of it: nobody is to be followed.</summary>
    public static void TriggerAttributionLink(string argLink)
    {
        if (argLink != "") KTRNetworkingManager.ExecuteAsyncRESTRequest(WebMethod.Get, argLink, "", onResponse: null);
    }

    /// <summary>Mail programs would show a "+" as it stands, so blanks are "%20".</summary>
    public static string EscapeStringForEmail(string text) => EscapeLongDataString(text);
}
