namespace Game.Profiles.Others;

/// Opens the profile of somebody else.
public interface IArenaPlayerProfileUIController
{
    /// The source names the place in which it is opened; a report tells it, and what `reportMailBottomData` adds.
    void Show(IArenaPlayerProfileViewModel viewModel, string source, Func<string?>? reportMailBottomData = null);
}
