namespace Infrastructure.Wiring;

/// Binds what a feature brings to the container of this name. It stands in the feature's folder and is found there: no list names it.
public abstract class Installer(string container)
{
    public string Container => container;

    public abstract void Install(Container services);
}

/// For services that live as long as the game.
public abstract class ProjectInstaller() : Installer("Project");

/// For services that come and go with a scene.
public abstract class SceneInstaller(string scene) : Installer(scene);
