using Engine;
using Infrastructure.Wiring;

namespace Game.Installers;

public static class GameInstallers
{
    /// Those of all rooms of the house.
    public static InstallerSet Find() => new(typeof(Container).Assembly, typeof(Scene).Assembly, typeof(KingdomInstaller).Assembly, typeof(GameInstallers).Assembly);
}
