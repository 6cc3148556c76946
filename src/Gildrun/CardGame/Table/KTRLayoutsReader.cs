using System.Xml.Linq;
using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>Reads where the places for cards lie on each layout of the table, and which of them cover which.</summary>
public sealed class KTRLayoutsReader
{
    public const string DEFAULT_LAYOUT_XML_FILENAME = "allLayoutsXml";

    readonly Dictionary<int, Layout> allTableauLayouts = [];

    public int NumLayouts => allTableauLayouts.Count;

    public Layout? GetLayout(int id) => allTableauLayouts.GetValueOrDefault(id);

    public void LoadLayouts(string layoutFileName) => ReadLayouts(
        Resources.Load<string>(layoutFileName) ?? throw new FileNotFoundException("The layouts of the table are missing", layoutFileName));

    /// <summary>A layout replaces an earlier one with its number.</summary>
    public void ReadLayouts(string xml)
    {
        allTableauLayouts.Clear();
        foreach (var node in XDocument.Parse(xml).Descendants("layout"))
        {
            var layout = new Layout(Required(node, "name"), Required(node, "id").ToInt32(0), [.. node.Elements("tableau").Select(ReadCard)]);
            allTableauLayouts[layout.id] = layout;
        }
    }

    static TableauCard ReadCard(XElement node) => new(
        Required(node, "cards") == "OO",
        new(Required(node, "x").ToFloat(0), Required(node, "y").ToFloat(0)),
        [.. ((string?)node.Attribute("blockedBy") ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries).Select(static index => index.ToInt32(-1))]);

    static string Required(XElement node, string name) =>
        (string?)node.Attribute(name) ?? throw new FormatException($"A \"{node.Name}\" has no \"{name}\"");

    /// <summary>The places of one layout, in the order in which they are dealt to.</summary>
    public sealed record Layout(string name, int id, IReadOnlyList<TableauCard> cards);

    /// <summary>
    /// A place for one card: whether the card lies face up, where (in cards; y runs down), and the indexes of the places
    /// whose cards lie on it.
    /// </summary>
    public sealed record TableauCard(bool showingFront, Vector2 position, IReadOnlyList<int> blockedByList);
}
