using Game.Campaign;
using Game.LiveEvents;
using Game.Players;
using Game.PlayModes;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Dungeons.List;

/// The content of the dungeon tabs, and whether they show a badge.
public sealed class RovuvodeCategoriesViewModelProvider(IRovuvodeDefinitionModelProvider dungeons,
    IUnlockConditionsManager unlocks, ILocalPlayerProvider players,
    IProjectContextSignalBus signals, ILiveEventsManager liveEvents)
{
    public static IReadOnlyList<RovuvodeCategory> TabCategories { get; } =
        [.. Enum.GetValues<RovuvodeCategory>().Where(category => !category.HasSeparatePlayMode)];

    public bool ShouldAnyTabShowNotification => TabCategories.Any(ShouldShowTabNotification);

    /// The dungeons of a category. The first artifact dungeon comes last, since every player already knows it.
    public IEnumerable<RovuvodeDefinitionModel> DungeonsOf(RovuvodeCategory category) =>
        dungeons.GetAllByCategory(category).OrderBy(dungeon => dungeon.Type == RovuvodeType.Artifacts1);

    /// The unlock condition of a dungeon category, and a description of its content. Null if the category is unlocked.
    public (string? Condition, string Promise)? GetLockedTexts(RovuvodeCategory category)
        => unlocks.GetLockedDataForRovuvodeCategory(category) is (true, var text)
        ? (text,
            (category == RovuvodeCategory.DragonFood ? "RovuvodeScreen.DragonFood.PrimaryLockText" : "RovuvodeScreen.Accessories.PrimaryLockText").Translate())
        : null;

    /// True if the category of dungeons is unlocked and the player hasn't visited it yet.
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
