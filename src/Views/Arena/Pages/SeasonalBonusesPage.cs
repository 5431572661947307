/*
 * Presents the seasonal bonuses as guide topics, which are rebuilt from the active season on every
 * Refresh. That happens when the page is enabled, when the configs are reloaded, and once more
 * after loading if they weren't ready at first. Topics yields an explanation and a schedule in
 * every case, and adds factions, heroes and dragons only where the season names them. Describe
 * puts the text of the matching status into each of those topics.
 */
using Engine;
using Engine.Building;
using Game.Characters;
using Game.Characters.Statuses;
using Game.Guides;
using Game.Kit;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Arena.Pages;

/// The heroes who get a seasonal bonus in both arenas, and the time until the bonus ends.
public sealed class SeasonalBonusesPage : AbstractArenaPage
{
    [Inject] readonly ISeasonalArenaStatusesProvider seasonalArenaStatusesProvider = null!;
    [Inject] readonly SeasonalArenaStatusesDataObject statusesDataObject = null!;
    [Inject] readonly ISeasonalStatusDataManager configs = null!;

    public required GuidePresenterView statusesGuidePresenterView { get; init; }

    public static SeasonalBonusesPage Build(SceneObject page)
    {
        const float width = 620;
        AddHeader(page, "ArenaScreen.Tab.Statuses", hasTimer: false); // the season has its own dates, so the cycle's timer isn't shown
        var sheet = page.Frame().ResponsiveWidth(690, top: HeaderHeight - 34, bottom: ArenaScene.TabBarHeight - 30);
        return page.Add(new SeasonalBonusesPage
        {
            statusesGuidePresenterView = GuidePresenterView.Build(sheet.Child("Guide").Fill(sides: 35, top: 26, bottom: 50), width),
        });
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => configs.OnConfigsReloaded += Refresh, () => configs.OnConfigsReloaded -= Refresh);
        Refresh();
        // The Refresh above has already filled the page with what is known, so the player sees
        // something during the wait. The second one adds what the loaded configs contain.
        if (!configs.IsLoaded) _ = Run(async token =>
        {
            await configs.WaitUntilLoaded(token);
            Refresh();
        });
    }

    /// <summary>
    /// Spreading the iterator runs it to the end here, so all topics of one refresh come from the
    /// same season object.
    /// </summary>
    void Refresh() => statusesGuidePresenterView.LoadGuideData(new() { topics = [.. Topics()] }, shouldForceRefresh: true);

    IEnumerable<GuideTopicDataObject> Topics()
    {
        var season = seasonalArenaStatusesProvider.ActiveConfig;
        yield return new()
        {
            type = GuideTopicType.Textual,
            isAlwaysExpanded = true,
            name = "ArenaScreen.SeasonalStatusesTextTitle",
            topicDescription = "ArenaScreen.SeasonalStatusesTextSectionText",
        };
        // This text is already translated or formatted, so it goes into rawTopicDescription, while
        // topicDescription above takes a key.
        yield return new()
        {
            type = GuideTopicType.Textual,
            isAlwaysExpanded = true,
            name = "ArenaScreen.Schedule",
            rawTopicDescription = season is null
                ? "ArenaScreen.SeasonalNoChosenHeroes".Translate() : GameConsts.RuzOriArena.GetScheduleText(season.startTime, season.endTime),
        };
        // Without an active season the page ends after the two general topics. Everything below
        // reads the season's fields.
        if (season is null) yield break;
        // One topic covers both kinds of faction. The metadata takes the hero faction if there is
        // one, while the description gets a paragraph for each kind. With only a dragon faction,
        // OfType drops the null entry for heroes, so the text doesn't start with a blank line.
        if (season.hasHeroFaction || season.hasDragonFaction) yield return new()
        {
            type = GuideTopicType.Factions,
            isAlwaysExpanded = true,
            name = "ArenaScreen.SeasonalStatusesFactionTitle",
            metadata = season.hasHeroFaction ? season.heroFaction : season.dragonFaction,
            rawTopicDescription = string.Join("\n\n", new[]
            {
                season.hasHeroFaction ? Describe("ArenaScreen.SeasonalStatusesFactionDesc", statusesDataObject.heroFactionStatus) : null,
                season.hasDragonFaction ? Describe("ArenaScreen.SeasonalStatusesDragonFactionDesc", statusesDataObject.dragonFactionStatus) : null,
            }.OfType<string>()),
        };
        // The pattern needs a list with at least one id, so null and an empty list both yield no
        // topic. The dragons below follow the same rule.
        if (season.specificHeroIds is [_, ..] heroes)
            yield return Named(GuideTopicType.Heroes, "ArenaScreen.SeasonalStatusesHeroesTitle", heroes,
                Describe("ArenaScreen.SeasonalStatusesHeroesDesc", statusesDataObject.specificHeroesStatus));
        if (season.specificDragonIds is [_, ..] dragons)
            yield return Named(GuideTopicType.Dragons, "ArenaScreen.SeasonalStatusesDragonsTitle", dragons,
                Describe("ArenaScreen.SeasonalStatusesDragonsDesc", statusesDataObject.specificDragonsStatus));
    }

    /// <summary>
    /// Builds the topics for heroes and dragons, which differ only in type, title and ids. The name
    /// is a key, but the text has to be translated already.
    /// </summary>
    static GuideTopicDataObject Named(GuideTopicType type, string name, IReadOnlyList<int> ids, string text) =>
        new()
        {
            type = type,
            isAlwaysExpanded = true,
            name = name,
            characterIds = [.. ids.Select(id => CharacterIdWrapper.Create(id))],
            rawTopicDescription = text
        };

    /// <summary>
    /// A missing status leaves its place in the sentence empty, so the topic itself is still shown.
    /// </summary>
    static string Describe(string key, CharacterStatusBaseData? status) =>
        key.Translate(("status", status is null ? "" : GameConsts.AbilityDesc.GetStatusDescription(status, addType: true, showInlineSprites: true)));
}
