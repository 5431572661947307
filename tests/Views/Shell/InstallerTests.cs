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
        using var project = new PlayedGame().Host.Services;
        var installers = project.Get<InstallerSet>();
        using var kingdom = installers.Open(new("EmpireScene", project));
        using var start = installers.Open(new(InitScene.Name, project));
        Assert.NotSame(project.Get<ISceneContextSignalBus>(), kingdom.Get<ISceneContextSignalBus>());
        Assert.Same(project.Get<IProjectContextSignalBus>(), kingdom.Get<IProjectContextSignalBus>());
        Assert.Same(project.Get<ISignalBus>(), start.Get<ISceneContextSignalBus>());
    }
}
