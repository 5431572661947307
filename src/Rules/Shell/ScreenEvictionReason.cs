/*
 * Tells the screen cache why an eviction pass runs; LowMemoryHandler passes it to
 * BeginEvictionPass.
 */
namespace Game.Shell;

public enum ScreenEvictionReason
{
    None = 0,
    LowMemory = 1,
    PreBattle = 2,
    PostBattle = 3,
    LoadingScreen = 4,
    Hub = 5,
    Forced = 6,
}
