using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Players.Boosts;
using Game.Rewards;
using Game.Rewards.Items;
using Game.StaticData.Economy;

namespace Game.Stages.Earnings;

public abstract partial class BaseBattleStageRewardsCalculator<TStageData>(
    ICharacterFactory characters, GameEconomyDataObject economy, IRewardDataContainer bundles, IXpBoostManager xpBoosts, FtueRewardsDataObject firstRewards,
    IRewardsMutator mutator) : IBattleStageRewardsCalculator<TStageData> where TStageData : BasePVEBattleStageData
{
    public const float DEFEAT_REWARDS_MULTIPLIER = .5f;

    public virtual BattleStageRewards CalculateRewards(BattleInfo battleInfo, bool isFirstTime, bool victorious, bool isFirstBlitzVictory)
    {
        var (stage, difficulty) = ((TStageData)battleInfo.StageData!, battleInfo.difficulty);
        var prizes = stage.PerDifficultyRewardsConfiguration[difficulty];
        var share = CalculateEnemyKilledRatio(battleInfo) * (victorious ? 1 : DEFEAT_REWARDS_MULTIPLIER);
        var perCharacter = GetRewardsPerCharacter(battleInfo, pool: Ceiling(share * prizes.XpReward));
        var booster = battleInfo.rewardsBoosterType.Multiplier();
        var stageXp = prizes.XpReward * booster;

        if (!victorious) return new(Ceiling(share * stageXp), Consolation(stage, battleInfo, share), perCharacter);
        if (isFirstTime && GetFtueRewards(stage, difficulty) is var (gift, recruit))
            return new(stageXp, booster == 1 ? gift : GoldSystem.GetMergedRewards([.. gift, .. Find(booster - 1)]), perCharacter, recruit);

        return new(stageXp, GoldSystem.GetMergedRewards(Find(booster)), perCharacter,
            FirstTimeOnlyRewards: isFirstTime ? Resolve(GetSpecificFirstTimeRewards(stage, difficulty)) : null,
            BlitzRewards: isFirstBlitzVictory ? Resolve(GetBlitzRewards(stage, difficulty)) : null);

        List<PlayerReward> Find(int times)
        {
            var drawnRewards = Draw(stage, battleInfo, times);
            AdjustRewardsForCollection(drawnRewards, stage, difficulty);
            return drawnRewards;
        }
    }

    /// Replaces random heroes and artifacts with specific ones, to be given to the player.
    public virtual void AdjustRewardsForCollection(List<PlayerReward> rewards, TStageData stageData, SagaDifficulty difficulty)
    {
        var prizes = stageData.PerDifficultyRewardsConfiguration[difficulty];
        prizes.ArtifactRewardMutationData?.MutateRewardsInPlace(rewards);
        for (var i = 0; i < rewards.Count; i++)
            if (rewards[i].IsCharacterReward && prizes.CharacterRewardMutationData is [_, ..] heroes)
                rewards[i] = CreateHeroReward(heroes.PickByWeights()!.Value);
        mutator.MutateRewardsInPlace(rewards, allowArtifactsToExceedLimit: false);
    }

    protected abstract List<PlayerReward>? GetBlitzRewards(TStageData stageData, SagaDifficulty difficulty);

    protected abstract List<PlayerReward> GetSpecificFirstTimeRewards(TStageData stageData, SagaDifficulty difficulty);

    protected virtual float CalculateEnemyKilledRatio(BattleInfo battleInfo) =>
        (float)battleInfo.enemyPlayerLosses.Count / Math.Max(1, battleInfo.enemyPlayerStartingArmy.Count);

    protected virtual void AddSpecificCompletionRewards(TStageData stageData, List<PlayerReward> resultBuffer, BattleInfo battleInfo, bool isDefeat) { }

    /// A reward that gives this hero with his initial rank and level.
    protected PlayerReward CreateHeroReward(int characterId)
    {
        var hero = characters.CreateWithBaseInitials(characterId, null);
        return PlayerReward.PlayerRewardHero(characterId, hero.Level, hero.Rank);
    }

    /// Divides the experience of a battle, given by `pool`, equally among the player's heroes. Those who have died receive less. The keys are the heroes'
    /// serial ids.
    Dictionary<int, GainedRewards> GetRewardsPerCharacter(BattleInfo battle, int pool)
    {
        var share = pool / Math.Max(1, battle.localPlayerStartingArmy.Count);
        var (booster, hasBoost) = (battle.rewardsBoosterType.Multiplier(), xpBoosts.HasBoost());
        return battle.localPlayerStartingArmy.ToDictionary(hero => hero.SerialId, hero =>
        {
            var xp = booster * (battle.localPlayerLosses.Contains(hero) ? Ceiling(economy.deadHeroXpPenaltyModifier * share) : share);
            return new GainedRewards(xp, hasBoost ? xp : 0);
        });
    }

    /// The special rewards for the first victory on some stages. Gift replaces the stage's usual rewards; Recruit contains the hero who joins the player, or
    /// is null. Null if the stage has no special rewards.
    (List<PlayerReward> Gift, List<PlayerReward>? Recruit)? GetFtueRewards(TStageData stage, SagaDifficulty difficulty) =>
        firstRewards.GetFtueStageRewardsData(stage.StageID, difficulty) is { } gift
            ? ([.. gift.rewards.Select(reward => reward.GetCopy())], stage.HasRecruit ? [CreateHeroReward(stage.RecruitCharacterId)] : null)
            : null;

    List<PlayerReward> Draw(TStageData stage, BattleInfo battle, int times)
    {
        var prizes = stage.PerDifficultyRewardsConfiguration[battle.difficulty];
        List<PlayerReward> rewards = [new(RewardType.gold, times * prizes.GoldReward)];
        foreach (var (label, draws) in prizes.RewardBundles) rewards.AddRange(bundles.GenerateRewards(times * draws, label));
        AddSpecificCompletionRewards(stage, rewards, battle, isDefeat: false);
        return rewards;
    }

    /// The reward for a defeat: a share of the gold that a victory would have given, and anything that the game mode gives even for a defeat. Doesn't call
    /// Resolve for the victory's rewards, since that would already sell artifacts for which there is no room.
    List<PlayerReward> Consolation(TStageData stage, BattleInfo battle, float share)
    {
        var drawnRewards = Draw(stage, battle, battle.rewardsBoosterType.Multiplier());
        var gold = Ceiling(share * drawnRewards.Where(reward => reward.rewardType == RewardType.gold).Sum(reward => reward.amount));
        List<PlayerReward> rewards = [];
        AddSpecificCompletionRewards(stage, rewards, battle, isDefeat: true);
        if (gold > 0) rewards.Add(new(RewardType.gold, gold));
        return rewards;
    }

    List<PlayerReward>? Resolve(List<PlayerReward>? rewards) => rewards == null ? null : mutator.MutateRewards(rewards, allowArtifactsToExceedLimit: false);

    static int Ceiling(float value) => (int)MathF.Ceiling(value);
}
