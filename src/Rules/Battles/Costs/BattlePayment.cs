using Game.Players.Energy;
using Game.Rewards.Items;

namespace Game.Battles.Costs;

/// What was taken from the player for a battle.
public sealed record BattlePayment(IPlayerEnergyManager.EnergyType EnergyType, int Energy, IReadOnlyList<(PurchaseableItemTypes Type, int Id)> Items);
