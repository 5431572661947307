/*
 * Gives the behaviour inherited from SceneSignalBus to a type that also implements
 * IProjectContextSignalBus.
 */
namespace Infrastructure.Signals;

public sealed class ProjectSignalBus : SceneSignalBus, IProjectContextSignalBus;
