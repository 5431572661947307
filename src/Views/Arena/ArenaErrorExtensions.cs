using Game.Screens.Dialogs;

namespace Game.Arena;

static class ArenaErrorExtensions
{
    /// Where nobody has answered, the player can ask again. Only who answers has a code.
    public static void DisplayFailure(this IErrorDialogs errorDialogs, ArenaMode mode, string trouble, int code, Action retry)
    {
        if (code == 0) errorDialogs.DisplayConnectionError(retry);
        else errorDialogs.DisplayInternalServerError(trouble, code, mode.AnalyticsName);
    }
}
