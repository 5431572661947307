/*
 * Announces the arena's seasonal bonuses once for each start time, as soon as a config is active
 * and the arena is unlocked. The dialog model lists the heroes and dragons named in the config,
 * and its text adds a line for each group that gets a bonus. What each group gains comes from the
 * shared SeasonalArenaStatusesDataObject, while the config only says who gains it.
 */
using Game.Arena;
using Game.Battles.Map;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Statuses;
using Game.Wording;
using Infrastructure.Localization;
using static Game.Wording.GameConsts.AbilityDesc;

namespace Game.News.Kinds;

sealed class SeasonalArenaBuffNewsSource(
    PopupAnnouncementViewedManager viewedAnnouncements, IUnlockConditionsManager unlocks,
    NewsCharacterProvider newsCharacters, IRuzOriUIController arena, ISeasonalArenaStatusesProvider statuses,
    SeasonalArenaStatusesDataObject arenaStatuses)
    : INewsSource
{
    public NewsKind Kind => NewsKind.ArenaStatus;

    public IEnumerable<INewsAnnouncementDialogViewModel> TakeDue()
    {
        // Marking as seen must stay the last condition. If it came before the unlock check, a
        // player with a locked arena would use up the news without seeing it.
        if (statuses.ActiveConfig is { } status && unlocks.IsUnlocked(UnlockItemType.RuzOriArena)
            && viewedAnnouncements.TryMarkAsSeen($"seasonal_arena_status_{status.startTime}"))
            yield return new SeasonalArenaStatusNewsAnnouncementDialogViewModel(status, arenaStatuses, newsCharacters, arena);
    }
}

public sealed class SeasonalArenaStatusNewsAnnouncementDialogViewModel(
    SeasonalArenaStatusConfigDTO status, SeasonalArenaStatusesDataObject arenaStatuses, NewsCharacterProvider newsCharacters, IRuzOriUIController arena)
    : INewsAnnouncementDialogViewModel
{
    /// <summary>
    /// Heroes come before dragons. Either list of ids may be null and then counts as empty, so a
    /// config with only a faction gives no characters here.
    /// </summary>
    readonly IReadOnlyList<ICharacter> characters = newsCharacters.Preview([.. status.specificHeroIds ?? [], .. status.specificDragonIds ?? []]);

    public BattleScenery TopScenery => BattleScenery.RuzOriArena;
    public string IconImageSprite => "area-arena-attack";
    public string TitleText => "News.ArenaSeasonalBuffTitle".Translate();

    /// The text of the news about the arena season, followed by a line for each group of characters that gets a bonus in the arenas.
    public string DescriptionText => string.Join('\n', new[]
    {
        status.hasHeroFaction
            ? "News.SeasonalArenaBuffsAnnouncementDesc".Translate(("faction", status.heroFaction.Translate()))
            : "ArenaScreen.SeasonalStatusesTextSectionText".Translate(),
        status.hasHeroFaction ? Line(status.heroFaction.Translate(), arenaStatuses.heroFactionStatus) : null,
        status.specificHeroIds is [_, ..] ? Line("ArenaScreen.SeasonalStatusesHeroesTitle".Translate(), arenaStatuses.specificHeroesStatus) : null,
        status.specificDragonIds is [_, ..] ? Line("ArenaScreen.SeasonalStatusesDragonsTitle".Translate(), arenaStatuses.specificDragonsStatus) : null,
    }.OfType<string>());

    public (long Start, long End) Schedule => (status.startTime, status.endTime);
    /// <summary>
    /// Opens the arena directly on the tab with the statuses, and only when the button's action is
    /// invoked.
    /// </summary>
    public Action OnCtaButtonClicked => () => arena.ShowWithTarget(IRuzOriUIController.TabType.Statuses);
    public (string Title, IReadOnlyList<ICharacter> Characters) CharactersSection => ("News.SeasonalArenaBuffsAnnouncementHeroTitle".Translate(), characters);

    /// <summary>
    /// Builds one line of the description: the group's name in bold, then its modifiers as a list
    /// with no decimal places. Returns null if the group has no status data, and DescriptionText
    /// drops nulls before joining, so no blank line appears. Links and inline sprites are turned
    /// off for the modifiers.
    /// </summary>
    static string? Line(string who, CharacterStatusBaseData? gain) => gain is null ? null
        : $"<b>{who}</b> " + GameConsts.GeneralStrings.Commas(gain.Modifiers.Select(one =>
            Modifiers.GetModifierDescription(one, showInlineSprites: false, shouldAddLink: false, decimalPlaces: 0)));
}
