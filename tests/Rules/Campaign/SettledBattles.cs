using Game.Battles;
using Game.Battles.Results;
using Game.Battles.Starts;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Players;
using Tests.Players;

namespace Tests.Campaign;

/// Creates finished battles for the services that handle their results.
static class SettledBattles
{
    extension(Household home)
    {
        public List<StageDescriptor> AllStages =>
            [.. home.Get<IEpisodeMapLookupService>().GetAllStagesInGame().OrderBy(episode => episode.Key.Number).SelectMany(episode => episode.Value)];

        /// A finished battle as the engine returns it. The first `fallen` heroes of the player's party have died, and by default all enemies.
        public BattleInfo Ended(BattleRequest request, BattleInfoResult result = BattleInfoResult.Victory, int fallen = 0, int turns = 99, int? killed = null)
        {
            var battle = home.BattleCreator()
                .CreateBattleInfo(request with { playerPartySerialIds = home.Player.Party.Select(hero => hero.SerialId) });
            foreach (var hero in battle.localPlayerStartingArmy.Take(fallen)) battle.AddCasualty(hero);
            foreach (var enemy in battle.enemyPlayerStartingArmy.Take(killed ?? int.MaxValue)) battle.AddCasualty(enemy);
            (battle.result, battle.completionStats) = (result, new(turns, timeTaken: 60_000));
            return battle;
        }

        public void Settle(BattleInfo battle) => home.Get<IBattleCompletedHandler>().Execute(battle.result, battle);
    }

    /// At home, there is no battle screen that provides the player's preferences.
    public static IBattleInfoCreator BattleCreator(this Household home) => home.Create<BattleInfoCreator>(new NoPreferences());

    sealed class NoPreferences : IBattlePreferencesProvider
    {
        public PlayerBattleConfig? GetCurrentBattleConfig() => null;
        public PlayerBattleConfig? GetForConfigId(string? configId) => null;
    }
}
