using Game.Arena;
using Game.Campaign;
using Game.Currencies;
using Game.GuildBosses;
using Game.HexIsland;
using Game.Rewards.Items;

namespace Game.Battles;

/// What the modes of the game need to know of their battles.
public sealed partial class BattleInfo
{
    /// The player's choices for battles are kept under it.
    public string? BattleConfigKey { get; init; }

    /// Parties are kept under it.
    public string? PartyKeyPrefix { get; init; }
    public int? PartyKeyPreset { get; set; }
    public int MaxHeroesCount { get; init; } = MaxPartySize;
    public bool AllowEmptyAssignments { get; init; }

    public bool ShouldShowDialogs { get; set; } = true;
    public bool DidCompleteBefore { get; init; }
    public bool isExploreContext { get; init; }

    /// The top bar over its result, if not the usual one.
    public TopPanelState? CompletionTopPanelState { get; init; }

    public StageStars? stageStars { get; set; }
    public RewardsBoosterType rewardsBoosterType { get; set; }

    /// The booster with which this battle is fought. After the result, rewardsBoosterType is that of the next one.
    public RewardsBoosterType boosterAtStart { get; set; }

    public bool PopulateEnemiesWithRecommendedArtifacts { get; set; }
    public int? TowerAttackNumber { get; set; }

    public GuildBossCategory guildBossCategory { get; init; }
    public GuildBossType guildBossType { get; init; }
    public GuildBossDifficulty guildBossDifficulty { get; init; }
    public GuildBossDamageData guildBossDamageData { get; set; }

    /// Goes back with the report of the battle.
    public string? guildBossNonce { get; set; }

    public RuzOriBattleInfo? RuzOriBattleInfo { get; set; }
    public TowersArenaBattleInfo? TowersArenaBattleInfo { get; set; }
    public VazovidiBattleInfo? VazovidiBattleInfo { get; set; }
}
