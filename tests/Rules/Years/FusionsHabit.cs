/*
 * Goes through the active hero fusions and then the dragon fusions with the same method. For each
 * open recipe it picks one spare hero per requirement, raises those who need it, and hands them to
 * the altar. Nothing is changed for a recipe until all its heroes are found and the gold suffices.
 */
using Game.Characters;
using Game.Fusion;
using Game.Players;

namespace Tests.Years;

/// Fuses heroes that aren't needed otherwise, once all for a recipe are available. Others are upgraded for it.
sealed class FusionsHabit : Habit
{
    public override int Order => 42;

    public override void Visit(Lord lord) => lord.Manor.Do(() =>
    {
        Fuse(lord, lord.Get<IFusionManager>(), isDragonFusion: false);
        Fuse(lord, lord.Get<IDragonFusionManager>(), isDragonFusion: true);
    });

    static void Fuse(Lord lord, ITypelessBaseFusionManager fusions, bool isDragonFusion)
    {
        var (altar, running) = (lord.Manor.Make<FusionScreenViewModel>(), new List<FusionEventInstance>());
        fusions.PopulateTavernFusionEventsByOrder(running);
        foreach (var fusion in running.Where(fusions.IsFusionEventActive))
        {
            altar.Init(fusion, isDragonFusion);
            foreach (var recipe in altar.Recipes.Where(recipe => recipe.State == FusionRecipe.Progress.Open).ToList())
            {
                // The strongest heroes, as many as a party holds, are left out. The rest is
                // reversed, so that Find returns the weakest one who fits.
                var spare = lord.Strongest.Skip(IPlayer.PARTY_MAX_SIZE).Reverse().Where(hero => !altar.IsBusyOrLocked(hero)).ToList();
                var guests = new List<(IFusionRequirementConfig Wanted, ICharacter Hero)>();
                // A chosen hero leaves the spare list, so two requirements of the same kind need
                // two different heroes.
                foreach (var wanted in recipe.Config.Requirements)
                    if (spare.Find(hero => altar.IsOfRequiredKind(wanted, hero)) is { } hero && spare.Remove(hero)) guests.Add((wanted, hero));
                if (guests.Count < recipe.Config.Requirements.Count || !altar.HasEnoughGoldFor(recipe)) continue;

                foreach (var (_, hero) in guests) hero.Data.isSacrificeLocked = true;                       // otherwise they would be used up to upgrade each other
                foreach (var (_, hero) in guests.Where(guest => guest is { Wanted.Rank: 1, Hero.Rank: 1 })) HeroesHabit.Raise(lord, hero);
                // The locks only protect the guests from each other during the upgrades, and have
                // to be off before they are offered to the altar.
                foreach (var (_, hero) in guests) hero.Data.isSacrificeLocked = false;
                // The first hindrance stops the check, and the fusion isn't performed.
                if (guests.TrueForAll(guest => altar.OnCharacterPressed(guest.Wanted, guest.Hero) == FusionScreenViewModel.Hindrance.None)) altar.PerformFusion(recipe);
            }
        }
    }
}
