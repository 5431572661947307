using Game.Characters;

namespace Game.Fusion;

/// Either the player's fusion events for heroes or those for dragons, in which he gives several heroes to get another character. For screens that support
/// both.
public interface ITypelessBaseFusionManager
{
    bool IsFusionEventActive(FusionEventInstance instance);

    /// Fills the list: events with the latest end first, permanent ones last.
    void PopulateTavernFusionEventsByOrder(List<FusionEventInstance> events);

    /// The hero, with his rank, whom the player must give for a fusion. Null if the requirement doesn't name a specific hero.
    ICharacter? CreateRequirementCharacter(IFusionRequirementConfig? requirement);
    int GetRequiredDisplayLevelForRank(int rank);
}

public interface IBaseFusionManager<T> : ITypelessBaseFusionManager where T : class, IBaseFusionEventConfig
{
    /// Fills the list with the running fusion events that have a schedule, which are announced in the news.
    void GetActiveScheduledFusionAnnouncementCandidates(List<(FusionEventInstance Instance, T Config)> output);
    T? GetFusionEventConfig(FusionEventInstance instance);

    /// The first fusion event in the tavern in which this character can be won. Null if there is none.
    FusionEventInstance? GetFirstTavernFusionWithCharacterAsReward(int characterId);
}

public interface IFusionManager : IBaseFusionManager<FusionEventConfig>, IRequiredHeroWarnings
{
    bool DoesPlayerHaveAnyRequiredCharacters(FusionEventInstance instance);
    bool DoesMeetRequirement(FusionRequirementConfig? selectedRequirement, ICharacter? character);
}

/// Warns the player before he gives away a hero who is needed for a fusion. He can disable the warning for each hero.
public interface IRequiredHeroWarnings
{
    bool IsCharacterRequiredForAnyActiveFusion(int characterId);
    bool IsFusionWarningIgnoredForCharacter(int characterBaseId) => false;
    void SetShouldIgnoreFusionWarningForCharacter(int characterBaseId, bool shouldIgnoreWarning) { }
}

public interface IDragonFusionManager : IBaseFusionManager<DragonFusionEventConfig>
{
    bool DoesMeetRequirement(DragonFusionEventConfig? currEventConfig, DragonFusionRequirementTemplate? requirement, ICharacter? character);

    /// All fusion steps that lead to the dragon of this event, in order. Null if the event has no configuration.
    DragonFusionEventTemplate? GetFusionEventTemplate(FusionEventInstance instance);
}
