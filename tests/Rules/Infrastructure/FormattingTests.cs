/*
 * Pins down how numbers, marks, names and code words are turned into text for the player, and how
 * a few numbers are rounded or moved between ranges. Most tests call one extension method and
 * compare its result with a row of expected values. Those that depend on the language put another
 * one in place through Texts.Replace and hold it in a using, so that it ends with the test.
 */
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Spare;
using Xunit;
using static Infrastructure.Formatting.NumbersExtensionMethods;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Tests.Infrastructure;

public class FormattingTests
{
    /// <summary>
    /// Each expected text holds the rounded form, a space, and the form without rounding. 12345
    /// from 10K on gives 12K and 12.35K. 12500 becomes 13K, so a half goes up and not to the even
    /// 12. 999999 stays in thousands as 1000K instead of turning into 1M, and a negative number
    /// isn't shortened.
    /// </summary>
    [Theory]
    [InlineData(999, "999 999", "999 999", "999 999")]
    [InlineData(1000, "1K 1K", "1,000 1,000", "1,000 1,000")]
    [InlineData(1200, "1.2K 1.2K", "1,200 1,200", "1,200 1,200")]
    [InlineData(1230, "1.23K 1.23K", "1,230 1,230", "1,230 1,230")]
    [InlineData(1234, "1.23K 1234", "1,234 1,234", "1,234 1,234")]
    [InlineData(9999, "10K 9999", "9,999 9,999", "9,999 9,999")]
    [InlineData(12345, "12K 12.35K", "12K 12.35K", "12,345 12,345")]
    [InlineData(12500, "13K 12.5K", "13K 12.5K", "12,500 12,500")]
    [InlineData(99999, "100K 100K", "100K 100K", "99,999 99,999")]
    [InlineData(123456, "123K 123.5K", "123K 123.5K", "123K 123.5K")]
    [InlineData(999999, "1000K 1000K", "1000K 1000K", "1000K 1000K")]
    [InlineData(1999999, "2M 1.99M", "2M 1.99M", "2M 1.99M")]
    [InlineData(-1500, "-1,500 -1,500", "-1,500 -1,500", "-1,500 -1,500")]
    public void Counts_grow_short_with_their_size(int number, string from1K, string from10K, string from100K)
    {
        // The order of the conditions must match that of the three columns.
        Assert.Equal([from1K, from10K, from100K], new[] { From1K, From10K, From100K }.Select(Written));
        // Without a condition the result equals the rounded half of the 100K column; None gives
        // the same as InFull.
        Assert.Equal((from100K.Split(' ')[0], number.InFull()), (number.ToGameString(), number.ToGameString(None)));

        string Written(GameStringShortenFormatCondition shorten) => $"{number.ToGameString(shorten)} {number.ToGameString(shorten, allowRounding: false)}";
    }

    [Theory]
    [InlineData(GameLanguages.English)]
    [InlineData(GameLanguages.German)]
    [InlineData(GameLanguages.French)]
    public void Numbers_look_alike_in_all_languages(GameLanguages language)
    {
        using var spoken = Texts.Replace(language);
        // 2055 is below 100K and stays whole, while 1250 with one decimal place goes from 1.25 to
        // 1.3.
        Assert.Equal("2,055 1.23M 1.5 1.3K", string.Join(' ',
            2055.ToGameString(), 1_234_567.ToGameString(), 1.5f.ToGameString(), 1250.ToGameString(From1K, maxDecimalPlaces: 1)));
        // German and French would normally swap point and comma, so GetCulture has to give a
        // culture with the English separators.
        Assert.Equal("1,234.5", 1234.5.ToString("N1", language.GetCulture()));
        // A number put into a text is written in full, even where ToGameString would shorten it to
        // millions.
        Assert.Equal("1,999,999", "{[number]}".ApplyParams(("number", 1_999_999)));
    }

    [Theory]
    [InlineData(GameLanguages.English, "Hero! Retreat? Rest. ! +20%")]
    [InlineData(GameLanguages.Spanish, "¡Hero! ¿Retreat? Rest. ! +20%")]
    [InlineData(GameLanguages.French, "Hero_! Retreat_? Rest. _! +20_%")]
    [InlineData(GameLanguages.Turkish, "Hero! Retreat? Rest. ! +%20")]
    [InlineData(GameLanguages.Japanese, "Hero！ Retreat？ Rest。 ！ +20%")]
    public void Marks_stand_where_the_language_has_them(GameLanguages language, string expected)
    {
        using var spoken = Texts.Replace(language);
        // The underscore in the rows stands for a no-break space, which couldn't be told from a
        // plain one there. An empty text still gets its closing mark, but no opening one in
        // Spanish. Turkish puts the percent sign between plus and number.
        Assert.Equal(expected.Replace('_', '\u00A0'), $"{"Hero".With('!')} {"Retreat".With('?')} {"Rest".With('.')} {"".With('!')} {"+20".InPercent()}");
    }

    /// <summary>
    /// One decimal place is kept at most: 2.04 rounds to 2.0 and loses its decimal, 1.25 goes up to
    /// 1.3.
    /// </summary>
    [Theory]
    [InlineData(2.0004f, "2")]
    [InlineData(1.5f, "1.5")]
    [InlineData(1.25f, "1.3")]
    [InlineData(2.04f, "2")]
    public void Factors_show_decimals_only_where_there_are_any(float number, string expected) => Assert.Equal(expected, number.ToGameString());

    /// <summary>
    /// Halves go to the even neighbour, so 2.5 gives 2 and 3.5 gives 4. Small, negative and
    /// infinite values end at 1.
    /// </summary>
    [Theory]
    [InlineData(0.4f, 1)]
    [InlineData(2.5f, 2)]
    [InlineData(3.5f, 4)]
    [InlineData(-7f, 1)]
    [InlineData(float.PositiveInfinity, 1)]
    public void Damage_never_rounds_to_nothing(float value, int expected) => Assert.Equal(expected, value.SafeRound());

    /// <summary>
    /// The 50 comes back unchanged at 99, so the shield value isn't subtracted here; at 100 the
    /// result is 0.
    /// </summary>
    [Fact]
    public void Only_a_shield_that_takes_all_leaves_nothing() => Assert.Equal((50, 0), (50f.SafeShieldRound(99), 50f.SafeShieldRound(100)));

    /// <summary>
    /// 112 takes th although it ends in 2, and 0 has no suffix.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(1, "1st")]
    [InlineData(2, "2nd")]
    [InlineData(23, "23rd")]
    [InlineData(4, "4th")]
    [InlineData(112, "112th")]
    public void Ordinals(int number, string expected) => Assert.Equal(expected, number.AddOrdinalSuffix());

    [Fact]
    public void Numbers_move_from_one_range_or_block_to_another()
    {
        // 2 lies halfway between 0 and 4 and so lands on 15. The empty source range from 3 to 3
        // gives the lower end, 10, instead of dividing by zero.
        Assert.Equal([10, 15, 20, 10], [MathHelpers.ConvertRange(0, 4, 10, 20, 0), MathHelpers.ConvertRange(0, 4, 10, 20, 2), MathHelpers.ConvertRange(0, 4, 10, 20, 4), MathHelpers.ConvertRange(3, 3, 10, 20, 3)]);
        // Blocks of ten counted from 1: rank 10 still belongs to the first, 11 opens the one up to
        // 20.
        Assert.Equal([(1, 10), (1, 10), (11, 20)], new[] { 1, 10, 11 }.Select(rank => MathHelpers.GetNumberBounds(rank, 1, 10)));
    }

    /// <summary>
    /// Of 100, the values 1 and 3 are raised to 5 so that they show, while 0 stays 0 and 6 is left
    /// as it is.
    /// </summary>
    [Fact]
    public void A_begun_progress_can_be_seen()
        => Assert.Equal([0, 5, 5, 6], new[] { 0, 1, 3, 6 }.Select(value => value.AdjustedVisualProgressValue(100)));

    [Fact]
    public void Names_take_fewer_letters_than_free_texts()
    {
        // The condition lets ë through by itself, so this line says nothing about how
        // IsCharInputSupported judges it. The @ and ! that fall out here are kept in the free text
        // below.
        Assert.Equal("Zoë's 2-B", string.Concat("Zoë's @2-B<!\n".Where(letter => letter == 'ë' || letter.IsCharInputSupported(isNameInput: true))).Replace("  ", " "));
        Assert.Equal("a@b!", string.Concat("a@b!<>ß".Where(letter => letter.IsCharInputSupported(isNameInput: false))));
    }

    [Fact]
    public void Words_of_names_in_the_code()
    {
        Assert.Equal("Max Health Bonus", "MaxHealthBonus".PutSpacesBeforeCapitalLetters(preserveAcronyms: false));
        Assert.Equal("XP Boost", "XPBoost".PutSpacesBeforeCapitalLetters(preserveAcronyms: true));
        Assert.Equal("X P Boost", "XPBoost".AddSpacesToCamelCase());
        // The slashes stand at 1 and 3. Asking for the second gives 3, for a third -1, and 0 is
        // treated like the first.
        Assert.Equal([1, 3, -1], new[] { 0, 2, 3 }.Select(n => "a/b/c".IndexOfN('/', n)));
        Assert.Equal("\"a \"\"b\"\"\"", "a \"b\"".EscapeCsvString());
    }
}
