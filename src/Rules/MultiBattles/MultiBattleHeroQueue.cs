using Game.Characters;
using Game.Players;
using Game.Stages;
using Game.Workshops.TrainingGrounds;

namespace Game.MultiBattles;

/// The queue of heroes who replace others in a series of battles, to gain experience.
public sealed class MultiBattleHeroQueue(ILocalPlayerProvider players, ITrainingGroundsLockHelper? training = null)
{
    public const int Capacity = 20;

    /// The order that the player has chosen for the hero queue of a series of battles. Heroes who can't gain more levels are removed from the queue, and
    /// return to their position after a rank-up.
    readonly List<ICharacter> arranged = [];
    IPlayer? arrangedBy;

    public IReadOnlyList<int> SerialIds => Saved;
    public IEnumerable<ICharacter> Heroes => Saved.Select(Owned).OfType<ICharacter>();

    List<int> Saved => players.LocalPlayer!.data.MultiBattleCharactersQueueSerialIds;

    public static bool IsCharacterValidForQueue(ICharacter hero, FullBattleRulesPack? rules) =>
        hero.HasMoreLevels && (rules?.IndividualRules ?? []).All(rule => rule.IsCharacterValid(hero));

    /// Restores the player's queue of replacement heroes for a series of battles. Heroes who can't take part under these rules are left out.
    public void RestoreQueueFromSnapshot(FullBattleRulesPack? rules)
    {
        if (arrangedBy != players.LocalPlayer) arranged.Clear();
        if (arranged.Count == 0) arranged.AddRange(Heroes);
        arrangedBy = players.LocalPlayer;
        arranged.RemoveAll(hero => Owned(hero.SerialId) != hero || training?.IsLocked(hero) == true);
        Saved.Clear();
        Saved.AddRange(arranged.Where(hero => IsCharacterValidForQueue(hero, rules)).Select(hero => hero.SerialId));
    }

    /// Removes the hero from the queue of those who replace others in a series of battles, or adds him at its end if there is space.
    public void Toggle(ICharacter hero)
    {
        if (!Saved.Remove(hero.SerialId) && Saved.Count < Capacity) Saved.Add(hero.SerialId);
        arranged.Clear();
    }

    public void Clear()
    {
        Saved.Clear();
        arranged.Clear();
    }

    /// Removes the hero from the queue of replacements for a series of battles if he can't gain more levels. True if he was removed.
    public bool TryRemoveFullyTrained(int serialId) => Owned(serialId) is { HasMoreLevels: false } && Saved.Remove(serialId);

    ICharacter? Owned(int serialId) => players.LocalPlayer!.GetCharacterBySerialId(serialId);
}
