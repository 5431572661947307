using Infrastructure.Formatting;
using Infrastructure.Localization;
using Xunit;

namespace Tests.Infrastructure;

public class FormattingTests
{
    [Theory]
    [InlineData(999, "999", "999")]
    [InlineData(4509, "4,509", "4,509")]
    [InlineData(99999, "99,999", "99,999")]
    [InlineData(123999, "123K", "123,999")]
    [InlineData(999999, "999K", "999,999")]
    [InlineData(1999999, "1.99M", "1,999,999")]
    [InlineData(2000000, "2M", "2,000,000")]
    [InlineData(-1500, "-1,500", "-1,500")]
    public void Counts_grow_short_with_their_size(int number, string expected, string inFull)
        => Assert.Equal((expected, inFull, inFull), (number.ToGameString(), number.InFull(), "{[number]}".ApplyParams(("number", number))));

    [Fact]
    public void Numbers_have_the_separators_of_the_language()
    {
        using var language = Texts.Replace(GameLanguages.German);
        Assert.Equal("2.055 1,23M 1,5", $"{2055.ToGameString()} {1_234_567.ToGameString()} {1.5f.ToGameString()}");
    }

    [Theory]
    [InlineData(GameLanguages.English, "Hero! Retreat? ! +20%")]
    [InlineData(GameLanguages.Spanish, "¡Hero! ¿Retreat? ! +20%")]
    [InlineData(GameLanguages.French, "Hero_! Retreat_? _! +20_%")]
    [InlineData(GameLanguages.Turkish, "Hero! Retreat? ! +%20")]
    [InlineData(GameLanguages.Japanese, "Hero！ Retreat？ ！ +20%")]
    public void Marks_stand_where_the_language_has_them(GameLanguages language, string expected)
    {
        using var spoken = Texts.Replace(language);
        Assert.Equal(expected.Replace('_', '\u00A0'), $"{"Hero".With('!')} {"Retreat".With('?')} {"".With('!')} {"+20".InPercent()}");
    }

    [Theory]
    [InlineData(2.0004f, "2")]
    [InlineData(1.5f, "1.5")]
    [InlineData(1.25f, "1.3")]
    [InlineData(2.04f, "2")]
    public void Factors_show_decimals_only_where_there_are_any(float number, string expected) => Assert.Equal(expected, number.ToGameString());

    [Theory]
    [InlineData(0.4f, 1)]
    [InlineData(2.5f, 2)]
    [InlineData(3.5f, 4)]
    [InlineData(-7f, 1)]
    [InlineData(float.PositiveInfinity, 1)]
    public void Damage_never_rounds_to_nothing(float value, int expected) => Assert.Equal(expected, value.SafeRound());

    [Fact]
    public void Only_a_shield_that_takes_all_leaves_nothing() => Assert.Equal((50, 0), (50f.SafeShieldRound(99), 50f.SafeShieldRound(100)));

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
        Assert.Equal([10, 15, 20, 10], [MathHelpers.ConvertRange(0, 4, 10, 20, 0), MathHelpers.ConvertRange(0, 4, 10, 20, 2), MathHelpers.ConvertRange(0, 4, 10, 20, 4), MathHelpers.ConvertRange(3, 3, 10, 20, 3)]);
        Assert.Equal([(1, 10), (1, 10), (11, 20)], new[] { 1, 10, 11 }.Select(rank => MathHelpers.GetNumberBounds(rank, 1, 10)));
    }

    [Fact]
    public void A_begun_progress_can_be_seen()
        => Assert.Equal([0, 5, 5, 6], new[] { 0, 1, 3, 6 }.Select(value => value.AdjustedVisualProgressValue(100)));

    [Fact]
    public void Names_take_fewer_letters_than_free_texts()
    {
        Assert.Equal("Zoë's 2-B", string.Concat("Zoë's @2-B<!\n".Where(letter => letter == 'ë' || letter.IsCharInputSupported(isNameInput: true))).Replace("  ", " "));
        Assert.Equal("a@b!", string.Concat("a@b!<>ß".Where(letter => letter.IsCharInputSupported(isNameInput: false))));
    }

    [Fact]
    public void Words_of_names_in_the_code()
    {
        Assert.Equal("Max Health Bonus", "MaxHealthBonus".PutSpacesBeforeCapitalLetters(preserveAcronyms: false));
        Assert.Equal("XP Boost", "XPBoost".PutSpacesBeforeCapitalLetters(preserveAcronyms: true));
        Assert.Equal("X P Boost", "XPBoost".AddSpacesToCamelCase());
        Assert.Equal([1, 3, -1], new[] { 0, 2, 3 }.Select(n => "a/b/c".IndexOfN('/', n)));
        Assert.Equal("\"a \"\"b\"\"\"", "a \"b\"".EscapeCsvString());
    }
}
