using Game.Screens.Dialogs;

namespace Game.Arena;

static class ArenaErrorDialogExtensions
{
    /// Shows an error of the arena's server. `failure` is its name for analytics. Code 0 means that the server didn't respond; the player can then retry.
    public static void DisplayFailure(this IErrorDialogs errorDialogs, ArenaRules rules, string failure, int code, Action retry)
    {
        if (code == 0) errorDialogs.DisplayConnectionError(retry);
        else errorDialogs.DisplayInternalServerError(failure, code, rules.AnalyticsName);
    }
}
