/*
 * Runs the player's two series of levels. DisplayProgress picks the one in use, and GainExperience
 * feeds it and fires the matching signal. LevelUp and OnPrestigeLevelUp hand out the rewards of a
 * level in the two series, both through GiveLevelRewards.
 */
using Game.Players.Energy;
using Game.Players.Levels;
using Game.Rewards;

namespace Game.Players;

/// The part that manages the player's level. After the highest normal level, the player can continue with a second series, the prestige levels.
public partial class Player
{
    /// The player's prestige levels, which follow the normal ones.
    public PrestigeTrack PrestigeRun { get; }
    public IExperienceHolder DisplayProgress => this.IsPrestiged ? PrestigeRun : this;

    public override int MaxLevel => PlayerLevelTable.MAX_LEVEL;
    /// <summary>
    /// Asks the series in use, so a prestiged player at the highest normal level can still gain
    /// experience.
    /// </summary>
    public override bool ShouldGainXP => DisplayProgress.HasMoreLevels;
    public override int XpForNextLevel(int level) => services.Levels.GetLevelConfig(level).XpForNextLevel;

    protected override int levelData
    {
        get => data.level;
        set => data.level = value;
    }

    protected override int ExperienceTowardsNextLevelData
    {
        get => data.experienceTowardsNextLevel;
        set => data.experienceTowardsNextLevel = value;
    }

    public bool GainExperience(int experience, ExperienceSource source, bool showLevelUpScreen)
    {
        // The lifetime total grows even if no level is gained or none are left.
        data.playerXp += experience;
        // Series and level are noted before the gain, so that one signal can cover several levels,
        // such as from 4 to 6.
        var (track, before) = (DisplayProgress, DisplayProgress.Level);
        if (!track.GainExperience(experience, source)) return false;
        if (this.IsPrestiged) FireSignal(new LocalPlayerPrestigeLeveledUpSignal(data.prestige, before, track.Level));
        else FireSignal(new LocalPlayerLeveledUpSignal(before, track.Level));
        if (showLevelUpScreen) FireSignal(new ShowLevelUpScreenSignal());
        return true;
    }

    public bool StartPrestige()
    {
        // A new prestige run starts at level 1 without progress. The run number is raised before
        // the signal, which carries the new number.
        if (!this.CanStartPrestige) return false;
        (data.prestigeLevel, data.prestigeExperienceTowardsNextLevel) = (1, 0);
        data.prestige++;
        FireSignal(new LocalPlayerPrestigeStartedSignal(data.prestige));
        return true;
    }

    protected override void LevelUp()
    {
        GiveLevelRewards(services.Levels.GetLevelConfig(Level).Benefits.Rewards, "Player Level");
        if (IsLocal)
        {
            // The cap is refreshed before the energy balance goes to analytics. Only the local
            // player's energy is touched.
            var energy = services.Energy.GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);
            energy.RefreshEnergyCap();
            services.Analytics.UpdateCurrEnergyBalance(energy.Type, energy.EnergyRemaining);
        }
        services.Analytics.ReportPlayerLevelUp(Level);
    }

    /// <summary>
    /// The level is passed in because Level on this class belongs to the normal series.
    /// </summary>
    internal void OnPrestigeLevelUp(int level)
    {
        GiveLevelRewards(services.Levels.GetLevelConfig(level).Benefits.GetRewards(isPrestigeRun: true), "Player Prestige Level");
        services.Analytics.ReportPlayerPrestigeLevelUp(data.prestige, level);
    }

    void GiveLevelRewards(IReadOnlyList<PlayerReward> rewards, string source)
    {
        CollectEach(rewards, new(source));
        // Raised once after all the rewards are collected, not once per reward.
        Notify(OnCollectedRewards);
        services.MultiBattles.ReportPlayerLevelUp(rewards);
    }
}
