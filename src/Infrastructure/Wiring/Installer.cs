namespace Infrastructure.Wiring;

/// Binds a feature's services in the container of this name. Found by reflection, so no list must name it.
public abstract class Installer(string container)
{
    public string Container => container;

    public abstract void Install(Container services);
}

/// An installer for services that live as long as the game.
public abstract class ProjectInstaller() : Installer("Project");

/// An installer for services that come and go with a scene.
public abstract class SceneInstaller(string scene) : Installer(scene);
