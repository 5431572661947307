using Game.Characters;
using Game.Players;
using Game.Stages;
using Game.Workshops.TrainingGrounds;

namespace Game.MultiBattles;

/// The heroes who wait for a place in a series of battles, to learn by it.
public sealed class MultiBattleHeroQueue(ILocalPlayerProvider players, ITrainingGroundsLockHelper? training = null)
{
    public const int Capacity = 20;

    /// As the player lined them up: who can learn no more leaves the queue, and finds his place again after a rank-up.
    readonly List<ICharacter> arranged = [];
    IPlayer? arrangedBy;

    public IReadOnlyList<int> SerialIds => Saved;
    public IEnumerable<ICharacter> Heroes => Saved.Select(Owned).OfType<ICharacter>();

    List<int> Saved => players.LocalPlayer!.data.MultiBattleCharactersQueueSerialIds;

    public static bool IsCharacterValidForQueue(ICharacter hero, FullBattleRulesPack? rules) =>
        hero.HasMoreLevels && (rules?.IndividualRules ?? []).All(rule => rule.IsCharacterValid(hero));

    /// Leaves in it only those who could fight under these rules now.
    public void RestoreQueueFromSnapshot(FullBattleRulesPack? rules)
    {
        if (arrangedBy != players.LocalPlayer) arranged.Clear();
        if (arranged.Count == 0) arranged.AddRange(Heroes);
        arrangedBy = players.LocalPlayer;
        arranged.RemoveAll(hero => Owned(hero.SerialId) != hero || training?.IsLocked(hero) == true);
        Saved.Clear();
        Saved.AddRange(arranged.Where(hero => IsCharacterValidForQueue(hero, rules)).Select(hero => hero.SerialId));
    }

    /// Takes him out, or puts him last if there is room.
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

    /// True if he was in it and has nothing more to learn.
    public bool TryRemoveFullyTrained(int serialId) => Owned(serialId) is { HasMoreLevels: false } && Saved.Remove(serialId);

    ICharacter? Owned(int serialId) => players.LocalPlayer!.GetCharacterBySerialId(serialId);
}
