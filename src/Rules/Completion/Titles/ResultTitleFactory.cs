using Game.Battles;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Completion.Titles;

/// Helpers for creating the title of the result screen after a battle, for all game modes.
public static class ResultTitleFactory
{
    public static CompletionScreenTitleAreaViewModel Victory(string? place, string outcome = "Completion.Cleared") =>
        new("Completion.Victory".Translate(), CompletionScreenTitleBannerState.Victory) { Subtitle = FormatOutcome(place, outcome) };

    public static CompletionScreenTitleAreaViewModel Defeat(string? place) =>
        new(Exclaim("Completion.Defeat".Translate()), CompletionScreenTitleBannerState.Defeat) { Subtitle = FormatOutcome(place, "Completion.Lost") };

    /// The line of a battle's result that shows how long the battle took. It is marked as the best time only if it beats an earlier one.
    public static PerformanceLine TimeLine(BattleCompletionStats stats, BattleCompletionStats best = default)
    {
        var isBetter = best.IsValid && stats.timeTaken < best.timeTaken;
        var (name, color) =
            isBetter ? ("Completion.NewBestTime", ColorsLibraryConsts.TEXT_SHINY_YELLOW) : ("Completion.Time", ColorsLibraryConsts.TEXT_SHINY_BLUE);
        return new($"{name.Translate().With(':')} {TimeFormatter.DigitalClockFormatter(stats.timeTaken / 1000)}",
            DataLoader.Table<ColorsLibraryObject>().GetColor(color), "clock");
    }

    static string? FormatOutcome(string? place, string outcome) => place is null ? null : Exclaim($"{place} {outcome.Translate()}");

    /// Adds an exclamation mark as is usual in the current language.
    static string Exclaim(string text) => "Completion.Exclamation".Translate(("text", text));
}
