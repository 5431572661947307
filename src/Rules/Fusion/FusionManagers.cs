using Game.Characters;

namespace Game.Fusion;

/// The player's fusions of one kind, for screens that serve both.
public interface ITypelessBaseFusionManager
{
    bool IsFusionEventActive(FusionEventInstance instance);

    /// Into the list: those that end last come first, those that stay come at the end.
    void PopulateTavernFusionEventsByOrder(List<FusionEventInstance> events);

    /// The hero who is asked for, as grown as they must be; null where it isn't a certain one.
    ICharacter? CreateRequirementCharacter(IFusionRequirementConfig? requirement);
    int GetRequiredDisplayLevelForRank(int rank);
}

public interface IBaseFusionManager<T> : ITypelessBaseFusionManager where T : class, IBaseFusionEventConfig
{
    /// Into the list: the events of a date that run now.
    void GetActiveScheduledFusionAnnouncementCandidates(List<(FusionEventInstance Instance, T Config)> output);
    T? GetFusionEventConfig(FusionEventInstance instance);

    /// The first one in the tavern that gives this character.
    FusionEventInstance? GetFirstTavernFusionWithCharacterAsReward(int characterId);
}

public interface IFusionManager : IBaseFusionManager<FusionEventConfig>, IFusionWarnings
{
    bool DoesPlayerHaveAnyRequiredCharacters(FusionEventInstance instance);
    bool DoesMeetRequirement(FusionRequirementConfig? selectedRequirement, ICharacter? character);
}

/// For whoever lets the player give heroes away: asked before are those whom a fusion needs, unless the player doesn't want to be.
public interface IFusionWarnings
{
    bool IsCharacterRequiredForAnyActiveFusion(int characterId);
    bool IsFusionWarningIgnoredForCharacter(int characterBaseId) => false;
    void SetShouldIgnoreFusionWarningForCharacter(int characterBaseId, bool shouldIgnoreWarning) { }
}

public interface IDragonFusionManager : IBaseFusionManager<DragonFusionEventConfig>
{
    bool DoesMeetRequirement(DragonFusionEventConfig? currEventConfig, DragonFusionRequirementTemplate? requirement, ICharacter? character);

    /// The ladder to the event's dragon.
    DragonFusionEventTemplate? GetFusionEventTemplate(FusionEventInstance instance);
}
