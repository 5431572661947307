/*
 * Bundles the services that PartyDraft and ReserveHeroFinder use; without Training, both treat no
 * hero as being in training.
 */
using Game.Campaign;
using Game.Players;
using Game.Saves;
using Game.Workshops.TrainingGrounds;
using Infrastructure.Signals;

namespace Game.PartySelection;

public sealed record PartyDraftDependencies(
    ILocalPlayerProvider Players, IGameProgressManager Progress, IUnlockConditionsManager Unlocks, ISaveGameService Saves, IProjectContextSignalBus Signals,
    ITrainingGroundsLockHelper? Training = null);
