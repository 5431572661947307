/*
 * Bundles the services that AbstractUIController works with, so that its subclasses pass on one
 * constructor argument instead of five.
 */
using Game.Screens.Cache;
using Game.Shell;
using Infrastructure.Signals;

namespace Game.Screens.Controllers;

public sealed record UIControllerInjectedDependencies(
    IScreenLoader screenLoader,
    IProjectContextSignalBus projectSignalBus,
    IScreensStackManager screensStackManager,
    ILowMemoryHandler lowMemoryHandler,
    IScreenCacheManager screenCacheManager);
