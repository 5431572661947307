namespace Game.Profiles.Others;

/// Opens the profile of another player.
public interface IArenaPlayerProfileUIController
{
    /// Opens a profile. If the player is reported there, `source` tells from which place the profile was opened, and reportMailBottomData creates additional
    /// text for the report.
    void Show(IArenaPlayerProfileViewModel viewModel, string source, Func<string?>? reportMailBottomData = null);
}
