using Game.Shell;

namespace Game.Screens.Controllers;

/// A controller whose screen is loaded before anybody asks for it: as soon as the home is open, or together with a kingdom that opens anew.
public interface IPriorityPreloadScreen : IPreloadableScreen
{
    /// Where room is short, the low places get it.
    int PreloadOrder { get; }
}
