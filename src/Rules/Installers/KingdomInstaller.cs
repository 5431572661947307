using Game.Shell;
using Infrastructure.Wiring;

namespace Game.Installers;

/// Base class for installers of features that most screens share. Their user interface is part of the kingdom's scene.
public abstract class KingdomInstaller() : SceneInstaller(IGameSceneManager.EMPIRE_SCENE);
