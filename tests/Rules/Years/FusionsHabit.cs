using Game.Fusion;
using Game.Players;

namespace Tests.Years;

/// Fuses whoever is asked for and isn't needed otherwise.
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
                var spare = lord.Strongest.Skip(IPlayer.PARTY_MAX_SIZE).Reverse().ToList();
                foreach (var wanted in recipe.Config.Requirements.Where(wanted => altar.AddedTo(wanted) == null))
                    foreach (var hero in spare.Where(hero => !altar.IsAdded(hero) && altar.IsOfRequiredKind(wanted, hero)))
                        if (altar.OnCharacterPressed(wanted, hero) == FusionScreenViewModel.Hindrance.None) break;
                altar.PerformFusion(recipe);
            }
        }
    }
}
