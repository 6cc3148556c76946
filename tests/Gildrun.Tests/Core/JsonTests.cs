/*
 * Checks how KTRUtil reads JSON, lists written as text, and XML. Most tests ask one parsed
 * dictionary for values by key. Each TryGet method throws an InvalidDataException that names the
 * cause, unless its second argument is false; then it gives the default passed to it or an empty
 * one. A text that can't be parsed as an object gives null instead of a dictionary.
 */
using System.Xml;
using Gildrun.Core;

namespace Gildrun.Tests.Core;

public sealed class JsonTests
{
    readonly KTRUtil.JSonObjectDictionary json = KTRUtil.DeserializeJSonStringToDictionary(
        """
        { "whole": 4294967297, "real": 3.0, "text": "a\u00e9", "none": null, "day": "2/29/2024", "noDay": "2/30/2024",
          "list": [1, 2], "mixed": [1, 2.5], "empty": [], "object": { "x": 7 }, "objects": [{ "x": 8 }] }
        """)!;

    [Fact]
    public void Values_are_found_as_what_they_are()
    {
        // 4294967297 is 2^32 + 1. Whole numbers are read as Int64 and cut to their lower 32 bits,
        // which leaves 1.
        Assert.Equal(1, json.TryGetInt("whole"));
        Assert.Equal("aé", json.TryGetString("text"));
        Assert.Equal(new(2024, 2, 29), json.TryGetDate("day"));
        Assert.Equal([1, 2], json.TryGetListOfInt("list"));
        Assert.Equal(7, json.TryGetObjectDictionary("object").TryGetInt("x"));
        Assert.Equal(8, json.TryGetListOfDictionary("objects")[0].TryGetInt("x"));
    }

    [Fact]
    public void What_is_missing_or_of_another_type_gives_the_default()
    {
        // 3.0 was read as a Double, and a Double isn't taken for a whole number even without a
        // fraction.
        Assert.Equal(9, json.TryGetInt("real", false, 9));
        Assert.Equal("default", json.TryGetString("none", false, "default"));
        Assert.Equal(new(2020, 1, 1), json.TryGetDate("noDay", false, new(2020, 1, 1)));
        // The default loses its time of day, so noon comes back as midnight.
        Assert.Equal(new(2020, 1, 1), json.TryGetDate("missing", false, new(2020, 1, 1, 12, 0, 0)));
        // One item of a wrong type spoils the whole list; the items that fit aren't given either.
        Assert.Equal([5], json.TryGetList<long>("mixed", false, [5]));
        Assert.Empty(json.TryGetListOfInt("missing", false));
        // A missing object comes back as an empty dictionary, not null, so calls can be chained.
        Assert.Equal(3, json.TryGetObjectDictionary("missing", false).TryGetInt("x", false, 3));
    }

    [Fact]
    public void Or_it_is_an_error_that_says_why()
    {
        Says("Key 'missing' is not in dictionary", () => json.TryGetInt("missing"));
        Says("Dictionary value for 'real' is of type 'Double', not of type 'Int64'", () => json.TryGetInt("real"));
        Says("Null or empty key used", () => json.TryGetBool(""));
        Says("Date string not in correct format for key 'noDay'", () => json.TryGetDate("noDay"));
        // An empty list is an error here, just as a missing one is.
        Says("List for 'empty' is empty or null", () => json.TryGetListOfInt("empty"));
        Says("List for 'mixed' has an item of an incorrect type", () => json.TryGetListOfInt("mixed"));

        static void Says(string message, Action read) => Assert.Equal(message, Assert.Throws<InvalidDataException>(read).Message);
    }

    [Theory]
    [InlineData("")]
    [InlineData("[1]")]
    [InlineData("{ \"a\": ")]
    public void A_text_that_is_no_object_gives_none(string text) => Assert.Null(KTRUtil.DeserializeJSonStringToDictionary(text));

    [Fact]
    public void Lists_survive_as_texts()
    {
        Assert.Equal("1 -2 ", KTRUtil.SerializeIntArrayToString([1, -2]));
        // The double space and the x together leave a single 0 between 1 and 3, and nothing is
        // thrown.
        Assert.Equal([1, 0, 3], KTRUtil.DeserializeStringToIntArray("1  x 3"));
        Assert.Equal("101", KTRUtil.SerializeBoolArrayToString([true, false, true]));
        Assert.Equal([true, false], KTRUtil.DeserializeStringToBoolArray("10"));
        Assert.Equal(["a b", "c"], KTRUtil.DeserializeStringToStringArray(KTRUtil.SerializeStringArrayToSingleString(["a b", "c"], '|'), '|'));
        Assert.Equal([[1, 2, 3], [4, 5, 6]], KTRUtil.ParseListOfIntArraysFromString("1 2 3 4 5 6", 3));
        // Six numbers can't be split into groups of four, so the result is empty rather than one
        // full group and a rest.
        Assert.Empty(KTRUtil.ParseListOfIntArraysFromString("1 2 3 4 5 6", 4));
    }

    [Fact]
    public void Nested_entities_cannot_fill_the_memory()
    {
        // Each entity repeats the one before it ten times, so e9 would grow from a short text to
        // 10^10 characters.
        var entities = "<!ENTITY e0 \"0123456789\">" + string.Concat(Enumerable.Range(1, 9).Select(i =>
            $"<!ENTITY e{i} \"{string.Concat(Enumerable.Repeat($"&e{i - 1};", 10))}\">"));
        // Small entities are still expanded; it is the size of the result that makes the other
        // document fail.
        Assert.Equal("0123456789", KTRUtil.LoadDocumentFromXmlString($"<!DOCTYPE a [{entities}]><a>&e0;</a>").Root!.Value);
        Assert.Throws<XmlException>(() => KTRUtil.LoadDocumentFromXmlString($"<!DOCTYPE a [{entities}]><a>&e9;</a>"));
    }
}
