using Game.Players.Energy;
using Game.Rewards.Items;

namespace Game.Battles.Costs;

/// What the player has paid for a battle.
public sealed record BattlePayment(IPlayerEnergyManager.EnergyType EnergyType, int Energy, IReadOnlyList<(PurchaseableItemTypes Type, int Id)> Items);
