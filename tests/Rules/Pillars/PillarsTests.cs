/*
 * Checks the stones that players raise with medals to strengthen all heroes of a class. Each test
 * hands out medals, pays for steps through TryUpgrade, and compares stone levels, medals left and
 * hero stats. A payment has to match the price exactly, so the tests work out each amount from the
 * price in bronze.
 */
using Game.Characters;
using Game.Pillars;
using Game.Players;
using Game.Rewards.Items;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Rewards.Items.PillarsCurrencyType;

namespace Tests.Pillars;

/// <summary>
/// The test framework makes a new instance for each case, so no medals or stone levels pass from
/// one case to another.
/// </summary>
public sealed class PillarsTests : IDisposable
{
    readonly Household home = new(new FakeDisk(), content: RealContent.Tables);

    PillarsOfPowerManager Pillars => home.Get<PillarsOfPowerManager>();

    public void Dispose() => home.Dispose();

    /// The first stone costs 20 bronze medals. A silver medal is worth 2, and a gold one 4.
    [Theory]
    [InlineData(20, 0, 0, true)]
    [InlineData(0, 0, 5, true)]
    [InlineData(2, 3, 3, true)]
    [InlineData(19, 0, 0, false)]
    [InlineData(0, 0, 6, false)]
    [InlineData(24, 0, -1, false)]
    public void Larger_medals_stand_in_for_smaller_ones(int bronze, int silver, int gold, bool isEnough)
    {
        foreach (var medal in Enum.GetValues<PillarsCurrencyType>()) Give(medal, 30);
        // The sum must be exactly 20: 2 + 3 x 2 + 3 x 4 is accepted, while 19 and 6 x 4 = 24 are
        // refused. 24 bronze and -1 gold also make 20, but a negative count is refused, or it
        // would hand out medals.
        Assert.Equal(isEnough, Pillars.TryUpgrade(CharacterClasses.Wisdom, 2, new Dictionary<PillarsCurrencyType, int> { [Bronze] = bronze, [Silver] = silver, [Gold] = gold }));
        // A refused payment takes no medals and leaves the stone at level 0.
        Assert.Equal(isEnough ? (1, 30 - bronze, 30 - silver, 30 - gold) : (0, 30, 30, 30), (Pillars.GetItemLevel(CharacterClasses.Wisdom, 2), Owned(Bronze), Owned(Silver), Owned(Gold)));
    }

    /// Up to the highest level, and after a restart.
    [Fact]
    public void All_heroes_of_a_class_are_stronger_for_good()
    {
        var (hero, other) = (home.Recruit(RealContent.IdOf("aldric")), home.Recruit(RealContent.IdOf("seraphine")));
        var (attack, power, otherPower) = (Attack(hero), hero.Power, other.Power);
        // 275 gold medals are worth 1100 bronze, which is just what the ten steps cost together.
        Give(Gold, 275);
        var steps = 0;
        // The loop ends when the medals no longer pay for the next step. Dividing by 4 turns
        // bronze into gold and is exact only for prices that are multiples of 4.
        for (var level = 0; Pillars.CanAfford(level); level++, steps++)
            Assert.True(Pillars.TryUpgrade(hero.ClassId, 0, new Dictionary<PillarsCurrencyType, int> { [Gold] = home.Get<PillarsOfPowerConfigObject>().GetPriceInBronze(level) / 4 }));

        Assert.Equal((10, 0, 0), (steps, Owned(Gold), Pillars.CountAffordableUpgrades()));
        // Ten steps add a tenth to the attack. The tolerance of 1.0 allows for rounding.
        Assert.Equal(attack * 1.1, Attack(hero), 1.0);
        Assert.True(hero.Power > power);
        Assert.Equal(otherPower, other.Power);
        Give(Gold, 1000);
        // There are plenty of medals now, so only the highest level can be the reason for the
        // refusal.
        Assert.False(Pillars.TryUpgrade(hero.ClassId, 0, new Dictionary<PillarsCurrencyType, int> { [Gold] = 50 }));

        using var later = home.Restart();
        Assert.Equal(10, later.Get<PillarsOfPowerManager>().GetItemLevel(hero.ClassId, 0));
    }

    [Theory]
    [InlineData(CharacterClasses.Faith, CharacterStatType.BlockRate)]
    [InlineData(CharacterClasses.Force, CharacterStatType.CriticalRate)]
    public void Each_step_of_a_rate_brings_the_points_that_its_stone_shows(CharacterClasses characterClass, CharacterStatType rate)
    {
        var hero = home.Recruit(RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas.First(one => one.type == CharacterTypes.CharacterTypeHero && one.classId == characterClass).id);
        var (plan, before) = (home.Get<PillarsOfPowerConfigObject>(), hero.GetStatValueByType(rate));
        // The two enums share their numbers for these rates, which the casts rely on. The position
        // of the modifier in the class's list is the stone's index.
        var (stat, stone) = ((ModifierType)rate, plan.GetStones(characterClass).ToList().IndexOf((ModifierType)rate));
        Give(Gold, 275);
        for (var level = 0; level < plan.MaxLevel; level++)
        {
            Assert.True(Pillars.TryUpgrade(characterClass, stone, new Dictionary<PillarsCurrencyType, int> { [Gold] = plan.GetPriceInBronze(level) / 4 }));
            // Each level is worth one percentage point. Both the stone's rounded figure and the
            // hero's rate are checked at each level, so rounding cannot drift between them.
            Assert.Equal((level + 1, before + level + 1), (plan.GetBonus(stat, level + 1).GetValueAsRoundedPercentage(), hero.GetStatValueByType(rate)));
        }
    }

    static double Attack(ICharacter hero) => hero.GetStatValueByType(CharacterStatType.Attack);
    int Owned(PillarsCurrencyType medal) => home.Player.itemAmount(PurchaseableItemTypes.PillarsCurrency, ConsumableItemSystem.PillarsCurrencyTypeToItemId(medal));
    void Give(PillarsCurrencyType medal, int amount) => home.Player.AddItemToInventory(PurchaseableItemTypes.PillarsCurrency, ConsumableItemSystem.PillarsCurrencyTypeToItemId(medal), amount);
}
