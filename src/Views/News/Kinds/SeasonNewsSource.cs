/*
 * Announces the current season once, using the id in its config as the key for what was seen. The
 * dialog model shows the season's heroes and dragons and works out where its button leads each
 * time OnCtaButtonClicked is read. It tries mini events, then summons, then hero fusions, then
 * dragon fusions, using the managers bundled in Services.
 */
using Game.Battles.Map;
using Game.Characters;
using Game.Fusion;
using Game.MiniEvents;
using Game.Players.Seasons;
using Game.Summons.List;
using Infrastructure.Localization;

namespace Game.News.Kinds;

sealed class SeasonNewsSource(ISeasonManager seasons, PopupAnnouncementViewedManager viewedAnnouncements,
    SeasonStartedNewsAnnouncementDialogViewModel.Services services)
    : INewsSource
{
    public NewsKind Kind => NewsKind.Season;

    public IEnumerable<INewsAnnouncementDialogViewModel> TakeDue()
    {
        // The season is checked first, so nothing is marked as seen while there is no current
        // season.
        if (seasons.CurrentSeason is { } season && viewedAnnouncements.TryMarkAsSeen(season.Config.Id))
            yield return new SeasonStartedNewsAnnouncementDialogViewModel(season, services);
    }
}

public sealed class SeasonStartedNewsAnnouncementDialogViewModel(Season season, SeasonStartedNewsAnnouncementDialogViewModel.Services services)
    : INewsAnnouncementDialogViewModel
{
    /// <summary>
    /// Built once at construction, as the section's title and its list both depend on it.
    /// </summary>
    readonly IReadOnlyList<ICharacter> characters = services.People.Preview(season.AllHeroes);

    public BattleScenery TopScenery => season.AnnouncementBackgroundScenery;
    public string? IconImageSprite => season.Config.AnnouncementIcon;
    /// <summary>
    /// Trim removes the space left over when the title or the suffix is empty.
    /// </summary>
    public string TitleText => $"{season.Title} {"General.SeasonStarted.TitleSuffix".Translate()}".Trim();
    public string DescriptionText => season.Description;
    public (long Start, long End) Schedule => (season.Config.StartDate, season.Config.EndDate);

    /// Opens the first available feature of the season: its mini event, its character summons or its fusion. Null if none is available.
    public Action? OnCtaButtonClicked
    {
        get
        {
            // A season with mini events is decided here alone: if none of them has a view model,
            // the result is null and summons and fusions aren't tried.
            if (season.Config.MiniEventDataObjects is { Count: > 0 } events)
                return events.Select(one => services.MiniEvents.TryGetViewModelForConfig(one)).FirstOrDefault(one => one != null) is { } running
                    ? running.OnBubbleClicked
                    : null;
            // An empty list of allowed heroes means that there is no summon to open, and the
            // search goes on to the fusions.
            if (season.SummonAllowedHeroes.Count > 0) return () => services.Summons.ShowSummonList();
            if (FirstFusion(services.Fusions, services.FusionEvents.Events, season.ActiveFusionEventConfigs) is { } fusion)
                return () => services.Summons.ShowFusions(fusion.eventId);
            // Reached only if no hero fusion was found, so a season with both leads to the hero
            // fusion.
            if (FirstFusion(services.DragonFusions, services.FusionEvents.DragonEvents, season.Config.DragonFusionEventConfigs) is { } dragonFusion)
                return () => services.Summons.ShowDragonFusions(dragonFusion.eventId);
            return null;
        }
    }

    /// <summary>
    /// One dragon among the characters is enough to choose the other title, even if the rest are
    /// heroes.
    /// </summary>
    public (string Title, IReadOnlyList<ICharacter> Characters) CharactersSection =>
        ((characters.Any(one => one.IsDragon) ? "News.SeasonalThornvaleTitle" : "News.SeasonalHeroesTitle").Translate(), characters);

    /// <summary>
    /// Finds the first seasonal fusion that the tavern offers. The join keeps the order of the
    /// seasonal ids and drops those without an event: ids 3, 9, 1 with events 1, 2, 3 give 3, then
    /// 1. Events without character data are skipped, and the managers are asked one at a time until
    /// one returns a fusion. Null if none does.
    /// </summary>
    static FusionEventInstance? FirstFusion<T>(IBaseFusionManager<T> fusions, IReadOnlyList<T> events, IReadOnlyList<int> seasonal)
        where T : class, IBaseFusionEventConfig =>
        seasonal.Join(events, id => id, one => one.Id, (_, one) => one).Where(one => one.PrimaryCharacterBaseData is not null)
            .Select(one => fusions.GetFirstTavernFusionWithCharacterAsReward(one.PrimaryCharacterId))
            .FirstOrDefault(found => found is not null);

    public sealed record Services(
        NewsCharacterProvider People, ISummonListUIController Summons, IFusionManager Fusions,
        IDragonFusionManager DragonFusions, IFusionEvents FusionEvents, IMiniEventsManager MiniEvents);
}
