using System.Globalization;
using static Gildrun.Online.KTRRESTParameter;

namespace Gildrun.Online;

/// <summary>Something that goes along with a request; a value that is null counts as an empty text.</summary>
/// <param name="name">For a body, what kind of text it is.</param>
public sealed record KTRRESTParameter(string name, object? value, KTRParameterType type = KTRParameterType.QueryString)
{
    public enum KTRParameterType { HttpHeader, UploadData, QueryString }

    public string text => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
