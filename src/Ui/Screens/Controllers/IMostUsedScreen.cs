using Game.Shell;

namespace Game.Screens.Controllers;

/// A controller whose screen is loaded behind the loading screen, together with the kingdom.
public interface IMostUsedScreen : IPreloadableScreen
{
    /// Where room is short, the low places get it.
    int PreloadPlace { get; }
}
