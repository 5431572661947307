using Game.Arena;
using Game.Campaign;
using Game.Characters;
using Game.Currencies;
using Game.GuildBosses;
using Game.HexIsland;
using Game.Rewards.Items;
using Game.Stages;

namespace Game.Battles.Starts;

/// What a game mode specifies to start a battle: the stage, the difficulty, and everything that differs from a usual battle, such as the rules, the party or
/// the enemies' bonuses.
public sealed record BattleRequest(IBattleStageData stageData, SagaDifficulty sagaDifficulty)
{
    public ButtonState autoBattleButtonState { get; init; } = ButtonState.Enabled;
    public string? battleConfigKey { get; init; }
    public string? partyKeyPrefix { get; init; }
    public bool didCompleteBefore { get; init; }
    public bool showBattleDialogs { get; init; }
    public string? battleTitle { get; init; }
    public RewardsBoosterType rewardBoosterType { get; init; }
    public FullBattleRulesPack? overrideBattleRulesPack { get; init; }

    /// The serial ids of the player's heroes for this battle, in which copies of them fight. Ignored if a complete party is given.
    public IEnumerable<int> playerPartySerialIds { get; init; } = [];
    public IReadOnlyList<ICharacter>? playerPartyOverride { get; init; }
    public ICharacter? playerDragonOverride { get; init; }

    public bool populateEnemiesWithRecommendedArtifacts { get; init; }
    public ICharacter? enemyDragon { get; init; }
    public IReadOnlyList<PotentialStatus>? enemyPillarsStatuses { get; init; }
    public IReadOnlyList<PotentialStatus>? enemyRuzOriStatuses { get; init; }

    public GuildBossDifficulty guildBossDifficulty { get; init; }
    public GuildBossCategory guildBossCategory { get; init; }
    public GuildBossType guildBossType { get; init; }
    public RuzOriBattleInfo? ruzOriBattleInfo { get; init; }
    public TowersArenaBattleInfo? towersArenaBattleInfo { get; init; }
    public VazovidiBattleInfo? vazovidiBattleInfo { get; init; }
    public bool isExploreContext { get; init; }
    public TopPanelState? completionTopPanelState { get; init; }
    public int? towerAttackNumber { get; init; }
}
