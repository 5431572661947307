/*
 * Builds rewards, battles and payloads for the result screen as extension members of a played
 * game, with the services of its kingdom. Victory and the three defeats take a battle, add its
 * party and have the game's own creator make the payload. Present then fires that as a signal
 * inside Ask, which waits until the request has been dealt with. No battle is fought here, so
 * statistics and survivors are set by hand.
 */
using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Completion;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Stages;
using Infrastructure.Signals;

namespace Tests.Completion;

/// Rewards and battles for tests of the result screen, with a grown player.
static class Results
{
    public static PlayerReward[] Loot =>
    [
        new(RewardType.gold, 1700), new(RewardType.item, 8, 943), new(RewardType.item, 4, 980), PlayerReward.PlayerShardReward(734, 10),
        new(RewardType.item, 60, 1074), new(RewardType.energy, 30, 800),
    ];

    extension(PlayedGame game)
    {
        // Needs a player who has been loaded; before that it would be null.
        public IPlayer LocalPlayer => game.Kingdom.Get<ILocalPlayerProvider>().LocalPlayer!;
        public ISimpleRewardsHandler Gifts => game.Kingdom.Get<ISimpleRewardsHandler>();

        /// Waits until the requested screen is open.
        public PlayedGame Ask(Action asking)
        {
            game.Open(() =>
            {
                asking();
                return Task.CompletedTask;
            });
            // This also holds when nothing was shown, for example for an empty or refused result,
            // so a test that needs the screen must look for it.
            return game.Until(() => !game.Kingdom.Get<ICompletionUIController>().IsShowInProgress, "the result");
        }

        public PlayedGame Present(ICompletionScreenMinimalPayload payload) =>
            game.Ask(() => game.Kingdom.Get<IProjectContextSignalBus>().Fire(new ShowCompletionScreenSignal(payload)));

        // The number is the chest's level, not how many there are.
        public ChanceReward BlitzChest(int level) => game.Kingdom.Get<IChanceRewardDataManager>().GetForType(ChanceRewardType.BlitzChest, level)!;

        /// Creates a battle on a stage such as "1-3", with the player's best heroes.
        public BattleInfo Battle(string stage, int fighters = BattleInfo.MaxPartySize, bool isInLand = false)
        {
            // Throws if no stage has this title. The strongest heroes come first, and a player
            // with fewer than the wanted number sends them all.
            var battle = game.Kingdom.Get<IBattleInfoCreator>().CreateBattleInfo(new(RealContent.Tables.Campaign.Stages.Values.First(data => data.AnalyticsTitle == stage), SagaDifficulty.Normal)
            {
                battleConfigKey = "test",
                isExploreContext = isInLand,
                playerPartySerialIds = game.LocalPlayer.AllCharacters.OrderByDescending(hero => hero.Power).Take(fighters).Select(hero => hero.SerialId),
            });
            // Stands in for a fight that didn't take place. Victory hands other numbers to its
            // payload, 12 and 120,000.
            battle.completionStats = new(turnsTaken: 9, timeTaken: 92_000);
            return battle;
        }

        // The battle isn't returned, so a test that needs it must create its own with Battle.
        public CompletionScreenPayload Victory(string stage = "1-3", StageStars stars = StageStars.ThreeStars, bool levelUp = false)
        {
            var battle = game.Battle(stage);
            return game.Kingdom.Get<ICompletionScreenPayloadCreator>().CreatePayloadStageVictory(
                battle, Party(battle, survives: true), stars, Loot, [new(RewardType.diamond, 20)], labeledRewards: null, levelUp, new BattleCompletionStats(12, 120_000));
        }

        // Without rewards it gets an empty array, so the defeat gives nothing.
        public CompletionScreenPayload Defeat(params PlayerReward[] rewards) => game.DefeatAt("2-4", rewards);

        public CompletionScreenPayload DefeatAt(string stage, params PlayerReward[] rewards) => game.DefeatIn(game.Battle(stage), rewards);

        // The cast allows only battles on campaign stages, since the guide comes from there.
        public CompletionScreenPayload DefeatIn(BattleInfo battle, params PlayerReward[] rewards) =>
            game.Kingdom.Get<ICompletionScreenPayloadCreator>().CreatePayloadStageDefeat(
                battle, Party(battle, survives: false), didPlayerLevelUp: false, rewards, ((CampaignStageData)battle.StageData!).StageGuide);
    }

    /// <summary>
    /// Lets the whole party survive or nobody. Each hero gains 120 Xp without a bonus, the amount
    /// that the victory sample waits for.
    /// </summary>
    static CompletionScreenCharactersData Party(BattleInfo battle, bool survives)
    {
        var party = battle.localPlayerStartingArmy;
        return new(party, party, party.ToDictionary(hero => hero.SerialId, _ => new GainedRewards(Xp: 120, BonusXp: 0)),
            survives ? [.. party.Select(hero => hero.SerialId)] : [], battle.FriendlyDragon);
    }
}
