/*
 * Checks the text and icons that tell a player which heroes or dragons a stage admits. Each test
 * creates a household with the real content, takes the view model's factory from it and passes in
 * limitations built by hand.
 */
using Game.Characters;
using Game.Stages;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Stages;

public sealed class PartyLimitationTests
{
    /// <summary>
    /// A rule for individuals pushes out those for the party: the first row shows Force alone with
    /// one icon, though Faith and Valor are set as well. Requiring 5 reads "All five" instead of
    /// "At least 5". A rank cap of 6 adds no words, while one of 3 adds a second line.
    /// </summary>
    [Theory]
    [InlineData(true, PartyRuleType.AtLeast, 2, 0, "Only: Force", 1)]
    [InlineData(false, PartyRuleType.AtLeast, 2, 0, "At least 2: Faith Valor", 2)]
    [InlineData(false, PartyRuleType.AtLeast, 5, 6, "All five: Faith Valor", 2)]
    [InlineData(false, PartyRuleType.AtMost, 1, 3, "At most 1: Faith Valor\nRanks count up to 3 <sprite name=\"Icon-Star-Gold\">.", 2)]
    public void The_line_tells_the_rules_for_everybody_or_else_those_for_the_party(bool hasIndividual, PartyRuleType type, int count, int cap, string text, int icons)
    {
        using var home = new Household(new FakeDisk(), content: RealContent.Tables);
        var line = home.Get<PartyLimitationInfoViewModel.Factory>().Create(new()
        {
            IndividualRules = hasIndividual ? [BattleRule.CreateClassRequirement(CharacterClasses.Force)] : null,
            PartyRules =
            [
                new() { Type = type, RequiredCount = count, Rules = [BattleRule.CreateClassRequirement(CharacterClasses.Faith)] },
                new() { Rules = [BattleRule.CreateClassRequirement(CharacterClasses.Valor)] },
            ],
            RankCap = cap,
        });

        Assert.Equal((text, icons), (line.FullLimitationText, line.Sprites.Count));
    }

    [Fact]
    public void A_rule_for_the_dragon_is_not_taken_for_one_for_the_heroes()
    {
        using var home = new Household(new FakeDisk(), content: RealContent.Tables);
        // The flag alone turns the opening "Only:" into "Your dragon: only".
        var line = home.Get<PartyLimitationInfoViewModel.Factory>().Create(new() { IndividualRules = [BattleRule.CreateFactionGroupRequirement(FactionGroup.Wildfolk)] }, isForDragon: true);
        Assert.Equal("Your dragon: only Wildfolk", line.LimitationText);
    }
}
