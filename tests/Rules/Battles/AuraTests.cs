/*
 * Checks how a dragon's aura changes the maximum health of its side. Content builds three
 * characters and the aura under test, and DataLoader.Replace puts them in place of the usual data.
 * Gather then creates both sides from them, and Begin does by hand what is needed for auras to
 * act, without running an engine. The order matters: content first, then characters, then the
 * beginning of the battle.
 */
using Game.Battles;
using Game.Battles.Auras;
using Game.Battles.Flow;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Players;
using Game.Stages;
using Game.StaticData;
using Infrastructure.Chance;
using Tests.Players;
using Xunit;

namespace Tests.Battles;

/// A pirate dragon gives 20 % more health to heroes with 1000 health.
public sealed class AuraTests : IDisposable
{
    /// <summary>
    /// These ids link the content to the characters that Gather and the tests create from it.
    /// </summary>
    const int Pirate = 1, Miner = 2, Dragon = 3;

    readonly Household home = new();

    [Theory]
    [InlineData("plain", 1200)]
    [InlineData("three pirates", 1240)]
    [InlineData("dragon of rank 3", 1280)]
    [InlineData("from rank 3 on", 1000)]
    [InlineData("for pirates", 1200)]
    [InlineData("for miners", 1000)]
    [InlineData("in the arena", 1000)]
    [InlineData("before the battle", 1000)]
    public void An_aura_reaches_its_side_where_its_condition_holds(string situation, int health)
    {
        // The situations differ in the aura, the party, the rank of the dragon or whether the
        // battle has begun. What a situation doesn't mention keeps its plain value, so one cause
        // is tested at a time.
        using var content = DataLoader.Replace(Content(new()
        {
            Modifier = CharacterModifier.Parse("ModifyMaxHealth * 1.2", null),
            UnlockAtRank = situation == "from rank 3 on" ? 3 : 1,
            Condition = situation switch
            {
                "for pirates" => new() { BattleRule = BattleRule.CreateFactionRequirement(CharacterFaction.Pirates) },
                "for miners" => new() { BattleRule = BattleRule.CreateFactionRequirement(CharacterFaction.Miners) },
                "in the arena" => new() { GameMode = AuraGameModeCondition.ArenaAll },
                _ => null,
            },
        }));
        // The first hero is a pirate in both parties, and its health is what is checked. That is
        // why an aura for miners leaves it at 1000 although miners are present. Three pirates, who
        // share the dragon's faction, raise the bonus from 200 to 240, and rank 3 raises it to
        // 280.
        var battle = Gather(situation == "three pirates" ? [Pirate, Pirate, Pirate] : [Pirate, Miner, Miner], situation == "dragon of rank 3" ? 3 : 1);
        if (situation != "before the battle") Begin(battle);

        // The enemy has no dragon and must stay at 1000, which shows that the aura doesn't cross
        // over.
        Assert.Equal((health, 1000), (battle.BattleInfo.localPlayerStartingArmy[0].MaxHealth, battle.BattleInfo.enemyPlayerStartingArmy[0].MaxHealth));
    }

    [Fact]
    public async Task Who_is_summoned_under_it_arrives_healthy()
    {
        using var content = DataLoader.Replace(Content(new() { Modifier = CharacterModifier.Parse("ModifyMaxHealth * 1.2", null) }));
        var battle = Gather([Pirate], dragonRank: 1);
        Begin(battle);
        // The acting characters are known only after Begin has worked them out.
        var summoner = battle.BattleState.FriendlyActingCharacters[0];
        var dto = battle.ExecutionContexts.Create(summoner, new(), summoner.CharacterAbilities[0]);
        var summoned = await battle.AtomicActionUtils.PerformSpawn(dto, summoner, new(0, 0), new(Miner, 1, 1, 0), default);

        // If the aura raised only the maximum, the newcomer would arrive wounded, with 1000 of
        // 1200 health.
        Assert.Equal((1200, 1200), (summoned.CurrHealth, summoned.MaxHealth));
    }

    public void Dispose() => home.Dispose();

    BattleEngineUtils Gather(int[] party, int dragonRank)
    {
        var (characters, players) = (home.Get<ICharacterFactory>(), home.Get<IPlayerFactory>());
        var (friend, enemy) = (Side(party), Side([Pirate]));
        // The dragon is created for its player, so the player has to exist first. It isn't one of
        // the heroes in the party.
        friend.Dragon = characters.CreateCharacter(new(Dragon, 1, dragonRank, 0), friend);
        return new(new BattleInfo(friend, enemy), TrialBattle.Map, new DefaultGameRandom(0)) { CharacterFactory = characters };

        Player Side(int[] ids) => players.Create(ids.Select(id => characters.CreateCharacter(new(id, 1, 1, 0), null)), 0, null);
    }

    static void Begin(BattleEngineUtils battle)
    {
        battle.BattleState.SetFriendlyCharacters(battle.BattleInfo.localPlayerStartingArmy, null);
        battle.BattleState.SetEnemyCharacters(battle.BattleInfo.enemyPlayerStartingArmy, null);
        // This comes after both sides are set, because it works out who acts from them.
        battle.BattleState.RecalculateActingCharacters();
        battle.BattleMapManager.InitializeWave(0);
    }

    static GameStaticDataContainer Content(CharacterAura aura)
    {
        var pirate = new CharacterBaseData
        {
            id = Pirate,
            displayName = "pirate",
            CharClass = "Plain",
            faction = CharacterFaction.Pirates,
            health = 1000,
            AutomationSchemaData = new(),
            characterAbilities = [TrialBattle.Strike],
            characterTraits = [],
        };
        // The dragon and the miner are variations of the pirate, so they too have 1000 health. The
        // dragon also stays a pirate by faction.
        var dragon = pirate with { id = Dragon, type = CharacterTypes.CharacterTypeDragon, characterAuras = [aura] };
        return new() { CharactersBaseData = new([pirate, pirate with { id = Miner, faction = CharacterFaction.Miners }, dragon]) };
    }
}
