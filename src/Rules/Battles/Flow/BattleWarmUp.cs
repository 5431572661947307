using Game.Campaign;
using Game.Characters;
using Game.StaticData;
using Infrastructure.Chance;

namespace Game.Battles.Flow;

/// Simulates a battle in advance, on any thread, so that the rules are already compiled in the player's first battle.
public static class BattleWarmUp
{
    public static void Run()
    {
        var (content, factory) = (DataLoader.gamesStaticData, new CharacterFactory(CharacterDependencies.None));
        var stage = content.Campaign.Stages.Values.Last();
        var enemies = stage.EnemyDefinition(SagaDifficulty.Normal);
        var party = content.Campaign.Stages.Values.Where(earlier => earlier.HasRecruit).Take(BattleInfo.MaxPartySize)
            .Select(earlier => factory.CreateCharacter(earlier.RecruitCharacterId, enemies.Level, null, enemies.Rank, 0, shouldCacheStats: true));
        var battle = new BattleEngineUtils(
            new(party, enemies.ToWaves(factory)) { IsQuickBattle = true }, content.BattleMaps[stage.BattleMapTemplateRef], new DefaultGameRandom(seed: 0));
        BattleEngine.SimulateToEnd(battle);
    }
}
