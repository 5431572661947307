using Game.Battles;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Characters;
using Game.Players;
using Game.Stages;
using Game.StaticData;
using Infrastructure.Chance;
using Tests.Artifacts;
using Tests.Players;

namespace Tests.Campaign;

/// Stages fought on auto, by heroes who belong to nobody.
public static class AutoBattles
{
    public static readonly CharacterFactory Factory = new(CharacterServices.None);

    /// Knows what artifacts do.
    static readonly Lazy<ICharacterFactory> outfitter = new(() => new Household(new(), content: DataLoader.gamesStaticData).Get<ICharacterFactory>());

    public static Outcome Fight(IEnumerable<CharacterData> heroes, CampaignStageData stage, StageEnemyDefinitions enemies, int seed, Outfit? outfit = null) =>
        Fight(heroes, stage.BattleMapTemplateRef, enemies.ToWaves(Factory), seed, outfit);

    /// The enemies are those who are there at first; a portal brings more.
    public static Outcome Fight(
        IEnumerable<CharacterData> heroes, string map, IReadOnlyList<IReadOnlyList<ICharacter>> enemies, int seed, Outfit? outfit = null, IReadOnlyList<PortalSpawnInfo>? summons = null)
    {
        ICharacter[] party = [.. heroes.Select(hero => outfit == null ? Factory.CreateCharacter(new CharacterData(hero), null) : Dress(new(hero), outfit))];
        var info = new BattleInfo(party, enemies) { IsQuickBattle = true, PortalSpawns = summons ?? [] };
        var battle = new BattleEngineUtils(info, DataLoader.gamesStaticData.BattleMaps[map], new DefaultGameRandom(seed));
        using var engine = new BattleEngine(battle, BattleControllers.BothAutomated(battle));
        engine.Run().GetAwaiter().GetResult();
        if (info.result is not (BattleInfoResult.Victory or BattleInfoResult.Defeat)) throw new InvalidOperationException($"{map}, seed {seed}: {info.result}");
        return new(info.result == BattleInfoResult.Victory, party.All(hero => hero.IsAlive), battle.BattleState.TurnsTaken);
    }

    static ICharacter Dress(CharacterData hero, Outfit outfit)
    {
        var owner = new FakePlayer();
        var character = outfitter.Value.CreateCharacter(hero, owner);
        outfit.PutOn(character, owner);
        character.CurrHealth = character.MaxHealth;
        return character;
    }

    public readonly record struct Outcome(bool IsWon, bool DidAllSurvive, int Turns)
    {
        public bool IsFlawless => IsWon && DidAllSurvive;
    }
}
