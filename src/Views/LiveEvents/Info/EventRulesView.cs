/*
 * Fills a scrolling column with the rules of one live event. Build creates the empty list once,
 * and Show clears and refills it, so it can be called again for another event or newer data. The
 * order is the guild explanation, the advice for this player, the sections of rules and the
 * footer. Points pass through the panel view model's CountPoints before they are shown.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Arena;
using Game.Kit;
using Game.LiveEvents.Looks;
using Game.LiveEvents.Panel;
using Game.LiveEvents.Points;
using Game.StaticData.Icons;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.LiveEvents.Info;

/// Lists what gives points in an event.
public sealed class EventRulesView : Component
{
    const float Width = 620, RowHeight = 66;

    [Inject] readonly LiveEventRuleIcons icons = null!;
    [Inject] readonly MainArenaRules arena = null!;
    [Inject] readonly TowersArenaRules raids = null!;

    public required Column sections { get; init; }

    /// Creates the list of a live event's rules. It fills its parent and can be scrolled.
    public static EventRulesView Build(SceneObject place) =>
        place.Add(new EventRulesView { sections = place.Viewport().Fill(sides: 10, ends: 8).Column(spacing: 8, ends: 14).Scrolls() });

    /// Shows the rules. Guild events start with an explanation. `footer` is added at the end.
    public void Show(LiveEventsPanelViewModel shown, IReadOnlyList<RulesHelpSectionData> rules, string footer)
    {
        sections.Object.Clear();
        // The list is reused, so the scroll position left from the previous contents is reset too.
        sections.Object.Get<Scroll>()!.Normalized = Vector2.UnitY;
        if (shown.LiveEvent.IsGuildEvent)
        {
            AddTitle("LiveEvents.Guild.Rules.Title".Translate());
            AddText("LiveEvents.Guild.Rules.Body".Translate());
        }
        AddAdvice(shown);
        foreach (var section in rules)
        {
            AddTitle(section.Title);
            // A lone rule gets a large panel instead of a row. This needs exactly one section with
            // exactly one entry; two sections with one entry each are shown as rows, and a section
            // without entries shows just its title.
            if (rules.Count == 1 && section.Columns is [var only])
                AddPanel().LoadSingleInfo(IconOf(shown, section, only), shown.CountPoints(only.Value), shown.PointsIcon);
            else
                foreach (var row in section.Columns) AddRow(shown, row, IconOf(shown, section, row));
        }
        if (footer != "") AddText(footer);
    }

    /// Shows the ways to get points in the event that matter most to this player, such as those for his arena tier.
    void AddAdvice(LiveEventsPanelViewModel shown)
    {
        var token = shown.LiveEvent.ScoreIcon ?? shown.PointsIcon;
        switch (shown.LiveEvent.GetRules())
        {
            // Without a current arena tier this case doesn't match and no advice is added. The
            // cast gives both branches the common type ArenaRules, through which Stats is read.
            case ArenaTakedownTournamentRules wins
                when (wins is TowersArenaTakedownTournamentRules ? raids : (ArenaRules)arena).Stats.CurrentTierType is { } tier:
                AddPanel().LoadRuzoriInfo([tier], shown.CountPoints(wins.CalculatePoints(tier)), token);
                break;
            // A factor of exactly 1 gives no bonus worth showing, so the panel is left out.
            case RecruitHeroesTournamentRules { ValorFactor: > 1 and var factor }: AddPanel().LoadSummonArenaInfo(factor, token); break;
        }
    }

    LiveEventSingleInfoPanel AddPanel() => LiveEventSingleInfoPanel.Build(sections.Child("Advice").Top(Width, 76));

    /// <summary>
    /// A piece in the section decides the icon for its rules. Otherwise it is looked up by mission
    /// type and icon index, and null means that there is no icon.
    /// </summary>
    string? IconOf(LiveEventsPanelViewModel shown, RulesHelpSectionData section, RuleHelpRowData rule) =>
        section.Piece is { } piece ? IconNameConverter.FromEnum(piece) : icons.Find(shown.LiveEvent.MissionType, rule.IconIndex);

    void AddTitle(string title) => sections.Text("", TextStyles.Strong(28)).Says(title).Rich().Wrapped().Top(Width, 0);

    void AddText(string text)
    {
        // The width is set before the height is measured, because Preferred.Y depends on where the
        // text wraps.
        var label = sections.Text(text, TextStyles.Body(24)).Wrapped().Aligned(Align.Start, Align.Start).Top(Width, 0);
        label.Object.SizeDelta = new(Width, label.Preferred.Y + 6);
    }

    void AddRow(LiveEventsPanelViewModel shown, RuleHelpRowData rule, string? icon)
    {
        var row = sections.Child("Rule").Top(Width, RowHeight).ListRow(RowHeight).Fill();
        if (icon is not null) row.Icon(icon, 50).Left(x: 12, y: 2);
        // The label starts at 76 even without an icon, so labels stay aligned. In a row of 620 it
        // ends at 396, and the value on the right takes 412 to 562, next to the points icon.
        row.Text("", TextStyles.Strong(24)).Says(rule.Label).Rich().AutoSize(15).Aligned(Align.Start).Left(320, 46, x: 76, y: 2);
        row.Icon(shown.PointsIcon, 40).Right(x: -12, y: 2);
        row.Text("", TextStyles.Strong(24)).Says(shown.CountPoints(rule.Value)).AutoSize(14).Aligned(Align.End).Right(150, 46, x: -58, y: 2);
    }
}
