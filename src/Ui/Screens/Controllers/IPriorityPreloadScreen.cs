using Game.Shell;

namespace Game.Screens.Controllers;

/// A screen that is preloaded when the kingdom has been opened, or together with a kingdom that is loaded again.
public interface IPriorityPreloadScreen : IPreloadableScreen
{
    /// Screens with lower values are loaded first, and preferred if there is little memory.
    int PreloadOrder { get; }
}
