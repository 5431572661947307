/*
 * Holds one value per energy type; undefined types throw.
 */
using Game.Players.Energy;

namespace Game.StaticData.Tables;

public sealed class PerEnergyTypeData<T> : PerEnumData<IPlayerEnergyManager.EnergyType, T>;
