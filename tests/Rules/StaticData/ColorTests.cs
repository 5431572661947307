/*
 * Checks how colors are found by name or kind, and what stands in when nothing is found: opaque
 * black in texts, the default key for rewards and the melee key for roles.
 */
using Game.Characters;
using Game.Rewards;
using Game.StaticData.Colors;
using Tests.Infrastructure;
using Xunit;

namespace Tests.StaticData;

public class ColorTests
{
    /// <summary>
    /// The small numbers of "fog" show that each part is written with two digits, as in #01020304,
    /// and that alpha comes last.
    /// </summary>
    readonly ColorsLibraryObject library = new() { Colors = new Dictionary<string, RgbaColor> { ["sea"] = new(0x1F, 0xB0, 0xA6, 0xFF), ["fog"] = new(1, 2, 3, 4) } };

    [Theory]
    [InlineData("no color", "no color")]
    [InlineData("<color=colorlib:sea>deep</color> and <color=colorlib:fog>grey</color>", "<color=#1FB0A6FF>deep</color> and <color=#01020304>grey</color>")]
    [InlineData("<color=colorlib:lava>hot</color>", "<color=#000000FF>hot</color>")]
    public void TextsNameColorsOfTheLibrary(string text, string colored) => Assert.Equal(colored, library.ApplyColors(text));

    [Fact]
    public void ARewardOfAnUnknownKindHasTheUsualGround() =>
        Assert.Equal(ColorsLibraryConsts.Reward.DEFAULT, new RewardBackgroundColorsObject().GetColorKey((RewardType)99));

    [Fact]
    public void AnUnknownRoleHasTheColorsOfMelee()
    {
        // Collects what is reported during the call, since the fallback must not pass silently:
        // exactly one report is expected.
        using var reports = new Reports();
        Assert.Equal("talent-rune-melee", ColorsLibraryConsts.Reward.ColorKeyForTalentRuneCategory((CharacterRoleCategory)9));
        Assert.Single(reports.All);
    }
}
