using Game.Characters;

namespace Game.Fusion;

/// The player's fusions of one kind, for screens that serve both.
public interface ITypelessBaseFusionManager
{
    bool IsFusionEventActive(FusionEventInstance instance);

    /// Fills the list: events with the latest end come first, and permanent ones last.
    void PopulateTavernFusionEventsByOrder(List<FusionEventInstance> events);

    /// The hero whom a fusion needs, with the required rank. Null if it doesn't need a certain one.
    ICharacter? CreateRequirementCharacter(IFusionRequirementConfig? requirement);
    int GetRequiredDisplayLevelForRank(int rank);
}

public interface IBaseFusionManager<T> : ITypelessBaseFusionManager where T : class, IBaseFusionEventConfig
{
    /// Fills the list with all running events that have a date.
    void GetActiveScheduledFusionAnnouncementCandidates(List<(FusionEventInstance Instance, T Config)> output);
    T? GetFusionEventConfig(FusionEventInstance instance);

    /// The first event in the tavern in which this character can be won.
    FusionEventInstance? GetFirstTavernFusionWithCharacterAsReward(int characterId);
}

public interface IFusionManager : IBaseFusionManager<FusionEventConfig>, IFusionWarnings
{
    bool DoesPlayerHaveAnyRequiredCharacters(FusionEventInstance instance);
    bool DoesMeetRequirement(FusionRequirementConfig? selectedRequirement, ICharacter? character);
}

/// Warns the player before he gives away a hero whom a fusion needs, unless he has switched that off for the hero.
public interface IFusionWarnings
{
    bool IsCharacterRequiredForAnyActiveFusion(int characterId);
    bool IsFusionWarningIgnoredForCharacter(int characterBaseId) => false;
    void SetShouldIgnoreFusionWarningForCharacter(int characterBaseId, bool shouldIgnoreWarning) { }
}

public interface IDragonFusionManager : IBaseFusionManager<DragonFusionEventConfig>
{
    bool DoesMeetRequirement(DragonFusionEventConfig? currEventConfig, DragonFusionRequirementTemplate? requirement, ICharacter? character);

    /// The steps to the event's dragon.
    DragonFusionEventTemplate? GetFusionEventTemplate(FusionEventInstance instance);
}
