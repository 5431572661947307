using Game.Shell;
using Infrastructure.Wiring;

namespace Game.Installers;

/// For what most screens share: they open above the kingdom and see its services.
public abstract class KingdomInstaller() : SceneInstaller(IGameSceneManager.EMPIRE_SCENE);
