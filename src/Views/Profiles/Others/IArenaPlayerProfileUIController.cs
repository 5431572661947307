namespace Game.Profiles.Others;

/// Opens the profile of another player.
public interface IArenaPlayerProfileUIController
{
    /// Opens a profile. `source` is the place from which it is opened, for reports. reportMailBottomData creates additional text for them.
    void Show(IArenaPlayerProfileViewModel viewModel, string source, Func<string?>? reportMailBottomData = null);
}
