/*
 * Opens the kingdom and the start scene from one project container and compares the signal buses
 * that their containers resolve.
 */
using Game.Shell.Start;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using Xunit;

namespace Tests.Shell;

public class InstallerTests
{
    [Fact]
    public void The_kingdom_has_a_signal_bus_of_its_own_and_other_scenes_share_the_projects()
    {
        using var projectContainer = new PlayedGame().Host.Services;
        var installers = projectContainer.Get<InstallerSet>();
        using var kingdom = installers.Open(new("EmpireScene", projectContainer));
        using var start = installers.Open(new(InitScene.Name, projectContainer));
        Assert.NotSame(projectContainer.Get<ISceneContextSignalBus>(), kingdom.Get<ISceneContextSignalBus>());
        Assert.Same(projectContainer.Get<IProjectContextSignalBus>(), kingdom.Get<IProjectContextSignalBus>());
        // The start scene's own bus is the very object that the project uses, so a subscriber to
        // either hears the signals of both.
        Assert.Same(projectContainer.Get<ISignalBus>(), start.Get<ISceneContextSignalBus>());
    }
}
