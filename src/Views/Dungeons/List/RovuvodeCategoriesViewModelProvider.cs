using Game.Campaign;
using Game.LiveEvents;
using Game.Players;
using Game.PlayModes;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Dungeons.List;

/// What the tabs of the dungeons hold, and why one of them calls for the player.
public sealed class RovuvodeCategoriesViewModelProvider(IRovuvodeDefinitionModelProvider dungeons,
    IUnlockConditionsManager unlocks, ILocalPlayerProvider players,
    IProjectContextSignalBus signals, ILiveEventsManager liveEvents)
{
    public static IReadOnlyList<RovuvodeCategory> WithTabs { get; } = [.. Enum.GetValues<RovuvodeCategory>().Where(category => !category.HasSeparatePlayMode)];

    public bool ShouldAnyTabShowNotification => WithTabs.Any(ShouldShowTabNotification);

    /// The mixed gear, which everybody has seen, comes last.
    public IEnumerable<RovuvodeDefinitionModel> DungeonsOf(RovuvodeCategory category) =>
        dungeons.GetAllByCategory(category).OrderBy(dungeon => dungeon.Type == RovuvodeType.Artifacts1);

    /// What opens it, and what to expect; nothing when it is open.
    public (string? Condition, string Promise)? GetLockedTexts(RovuvodeCategory category)
        => unlocks.GetLockedDataForRovuvodeCategory(category) is (true, var text)
        ? (text,
            (category == RovuvodeCategory.DragonFood ? "RovuvodeScreen.DragonFood.PrimaryLockText" : "RovuvodeScreen.Accessories.PrimaryLockText").Translate())
        : null;

    /// Open, and not yet looked at.
    public bool ShouldShowTabNotification(RovuvodeCategory category)
        => GetLockedTexts(category) is null && players.LocalPlayer?.data.rovuvodeProgressData.DidVisitCategory(category) == false;

    public bool ShouldShowTourneyNotification(RovuvodeCategory category)
        => GetLockedTexts(category) is null && dungeons.GetAllByCategory(category).Any(HasTournament);

    public bool HasTournament(RovuvodeDefinitionModel dungeon) =>
        liveEvents.AllLiveEvents.Any(one => one is { IsTournament: true, IsLive: true } && dungeon.LiveEventTypes.Contains(one.MissionType));

    public void MarkCategoryAsVisited(RovuvodeCategory category)
    {
        if (players.LocalPlayer?.data.rovuvodeProgressData.MarkVisitedCategory(category) == true)
            signals.TryFire(new PlayModeUpdatedSignal(PlayModeType.Rovuvode));
    }
}
