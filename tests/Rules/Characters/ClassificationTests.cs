/*
 * Checks three sets of rules for character definitions: how a rarity moves by steps within bounds,
 * how one class relates to another, and which definitions count as playable. The first two run
 * tables of cases through extension methods. The third builds a small CharactersBaseData in memory
 * and compares its lookups and lists.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Xunit;
using static Game.Characters.CharacterClasses;
using static Game.Characters.CharacterClassRelation;
using static Game.Characters.ObjectRarity;

namespace Tests.Characters;

public class ClassificationTests
{
    /// <summary>
    /// Steps stop at both ends: Epic plus 5 stays at the given highest, and Uncommon minus 3 ends
    /// at Common.
    /// </summary>
    [Theory]
    [InlineData(Common, 1, Legendary, Uncommon)]
    [InlineData(Epic, 5, Legendary, Legendary)]
    [InlineData(Uncommon, -3, Legendary, Common)]
    [InlineData(Rare, 3, Epic, Epic)]
    public void RaritiesAreClimbedInTheirOwnOrder(ObjectRarity from, int steps, ObjectRarity highest, ObjectRarity to) => Assert.Equal(to, from.Add(steps, highest));

    /// <summary>
    /// The relation is seen from the attacker, so swapping Faith and Force turns Advantage into
    /// Disadvantage.
    /// </summary>
    [Theory]
    [InlineData(Faith, Force, Advantage)]
    [InlineData(Wisdom, Faith, Advantage)]
    [InlineData(Force, Faith, Disadvantage)]
    [InlineData(Wisdom, Wisdom, Neutral)]
    [InlineData(Valor, Faith, Neutral)]
    [InlineData(Force, Valor, Neutral)]
    public void ClassesBeatEachOther(CharacterClasses attacker, CharacterClasses defender, CharacterClassRelation relation) => Assert.Equal(relation, attacker.RelationTo(defender));

    [Fact]
    public void OnlyWhoCanPlayIsKnown()
    {
        var enemy = new CharacterBaseData { id = 4021, CharClass = "ogre", type = CharacterTypes.CharacterTypeBoss, classId = Force, faction = CharacterFaction.Phantoms };
        var everybody = new CharactersBaseData(
        [
            new() { id = 1, CharClass = "hero without skills" },
            new() { id = 2, CharClass = "one of tomorrow", type = CharacterTypes.CharacterTypeNPC, MinimumAppVersion = "9999.0" },
            enemy,
            enemy with { CharClass = "second of that number" },
        ]);

        Assert.False(everybody.GetCharacterBaseById(1).IsSupported);
        Assert.False(everybody.GetCharacterBaseById(2).IsSupported);
        Assert.Contains(everybody.InitializedCharactersBaseDatasIgnoreMinVersion, definition => definition.id == 2);
        // Two definitions share the id 4021, and the lookup keeps the first instance.
        Assert.Same(enemy, everybody.GetCharacterBaseById(4021));
        // This boss also yields copies in other classes, with ids of 100000 + 10 * 4021 + one
        // digit for the class. 140211 is absent, as Force is the boss's own class.
        Assert.Equal(
            [(140210, Faith), (140212, Wisdom), (140213, Valor)],
            everybody.InitializedCharactersBaseDatas.Where(copy => copy is { id: > 100000, CharClass: "ogre" }).Select(copy => (copy.id, copy.classId)));
    }
}
