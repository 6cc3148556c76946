namespace Gildrun.Core;

/// <summary>Roman numerals, for the titles that players earn.</summary>
public static class IntExtensions
{
    static readonly string[] ROMAN_NUMERALS_HUNDREDS = ["", "C", "CC", "CCC", "CD", "D", "DC", "DCC", "DCCC", "CM"];
    static readonly string[] ROMAN_NUMERALS_TENS = ["", "X", "XX", "XXX", "XL", "L", "LX", "LXX", "LXXX", "XC"];
    static readonly string[] ROMAN_NUMERALS_ONES = ["", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX"];

    public static string ToRomanNumeral(this int number) =>
        number < 0 ? "-" + ToRomanNumeral((uint)-(long)number) : ToRomanNumeral((uint)number);

    /// <summary>Nothing for zero; the Romans had no word for it.</summary>
    public static string ToRomanNumeral(this uint number) =>
        new string('M', (int)(number / 1000)) +
        ROMAN_NUMERALS_HUNDREDS[number / 100 % 10] +
        ROMAN_NUMERALS_TENS[number / 10 % 10] +
        ROMAN_NUMERALS_ONES[number % 10];
}
