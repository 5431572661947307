using Game.Arena;
using Game.Campaign;
using Game.Currencies;
using Game.GuildBosses;
using Game.HexIsland;
using Game.Rewards.Items;

namespace Game.Battles;

/// The part with data that certain game modes add to their battles.
public sealed partial class BattleInfo
{
    /// The key under which the player's auto-battle settings for this game mode are stored.
    public string? BattleConfigKey { get; init; }

    /// The beginning of the keys under which the player's parties for this type of battle are saved.
    public string? PartyKeyPrefix { get; init; }
    public int? PartyKeyPreset { get; set; }
    public int MaxHeroesCount { get; init; } = MaxPartySize;
    public bool AllowEmptyAssignments { get; init; }

    public bool ShouldShowDialogs { get; set; } = true;
    public bool DidCompleteBefore { get; init; }
    public bool isExploreContext { get; init; }

    /// The content of the top bar on the result screen. Null for the default.
    public TopPanelState? CompletionTopPanelState { get; init; }

    public StageStars? stageStars { get; set; }
    public RewardsBoosterType rewardsBoosterType { get; set; }

    /// The booster that multiplied the energy cost and the rewards of this battle. After the result, rewardsBoosterType already belongs to the next battle.
    public RewardsBoosterType boosterAtStart { get; set; }

    public bool PopulateEnemiesWithRecommendedArtifacts { get; set; }
    public int? TowerAttackNumber { get; set; }

    public GuildBossCategory guildBossCategory { get; init; }
    public GuildBossType guildBossType { get; init; }
    public GuildBossDifficulty guildBossDifficulty { get; init; }
    public GuildBossDamageData guildBossDamageData { get; set; }

    /// A unique value that is returned with the battle's report, so that it counts only once.
    public string? guildBossNonce { get; set; }

    public RuzOriBattleInfo? RuzOriBattleInfo { get; set; }
    public TowersArenaBattleInfo? TowersArenaBattleInfo { get; set; }
    public VazovidiBattleInfo? VazovidiBattleInfo { get; set; }
}
