/*
 * Checks the costs of training against the local player's gold and the remaining training energy,
 * reading both anew on each call.
 */
using Game.Characters;
using Game.Dungeons;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards.Items;

namespace Game.Heroes.Training;

/// The costs of a hero's training, and whether the player can pay them.
public sealed class CharacterTrainingBarViewModel(ILocalPlayerProvider players, IEnergyManagerProvider energies)
{
    public ICharacter? Character { get; set; }
    public TrainingCosts TrainingCosts { get; set; } = new();

    /// <summary>
    /// Falls back to Faith while no character is set.
    /// </summary>
    public PotionClass CurrentPotionClass => Character?.ClassId.ToPotionClass() ?? PotionClass.Faith;

    /// <summary>
    /// Without a local player the comparison with null is false, even for an amount of 0.
    /// </summary>
    public bool HasEnoughGold(int requiredAmount) => players.LocalPlayer?.gold >= requiredAmount;

    public bool HasEnoughTrainingDummies(int requiredAmount)
        => energies.GetEnergyManager(IPlayerEnergyManager.EnergyType.Train).EnergyRemaining >= requiredAmount;
}
