/*
 * Turns the fusion view model's answers into dialogs, floating labels or a change of screen. Press
 * is the way in for choosing a hero: the reported hindrance selects one branch, and the branches
 * for training and for a locked hero use Retry to run the same press again. AskToFuse leaves the
 * fusing to the action that it is given. Requests for more gold or heroes end in Ask, which shows
 * a label if no screen could be opened. Nothing is remembered between calls, so each one reads the
 * view model afresh.
 */
using Engine;
using Engine.Building;
using Game.Altars;
using Game.Characters;
using Game.GetMore;
using Game.Heroes.Locks;
using Game.Kit;
using Game.Screens.Routing;
using Game.Widgets.FloatingLabels;
using Game.Workshops.TrainingGrounds;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Screens.Dialogs.CharacterAlertDialog;
using static Game.Wording.GameConsts.GeneralStrings;

namespace Game.Fusion;

/// Asks for confirmation before a hero is selected and before heroes are fused.
public sealed class FusionConfirmationDialogs(
    FusionScreenViewModel fusion, SacrificeLockViewModel.Factory locks, MapScreensManager router,
    IQuickLabelPopper labels, ITrainingGroundsLockHelper? training = null)
{
    /// <summary>
    /// Part of the localization keys, for example Fusion.InfoDialog.Dragon.Title. Computed at each
    /// use, so it follows the kind of fusion that the view model currently reports.
    /// </summary>
    string Kind => fusion.IsDragonFusion ? "Dragon" : "Hero";
    string Title => $"Fusion.InfoDialog.{Kind}.Title".Translate();

    /// Selects a hero for a fusion, and calls `placed` when he has been added. If the hero has another task or too low a level, offers to change that first.
    /// Other obstacles are explained at `place`.
    public void Press(IFusionRequirementConfig requirement, ICharacter hero, ISceneElement place, Action placed)
    {
        switch (fusion.OnCharacterPressed(requirement, hero))
        {
            // None means only that nothing hindered the press. The callback runs only if the hero
            // now fills this requirement, so a press that leaves him out ends without it.
            case FusionScreenViewModel.Hindrance.None:
                if (fusion.GetAddedCharacter(requirement) == hero) placed();
                break;
            case FusionScreenViewModel.Hindrance.LastHero:
                labels.PopQuickLabel(place, "Altars.LastHero".Translate(), playSound: true);
                break;
            // The guard applies to both hindrances. Without a question to ask, no case matches and
            // the press ends here. Nothing is retried after the question either.
            case FusionScreenViewModel.Hindrance.Arena or FusionScreenViewModel.Hindrance.Structure when locks.Create(hero)
                .ResolveChangeLockStateDialogBehavior() is { } question:
                question.Ask();
                break;
            // The helper is an optional constructor argument, so whoever leaves it out must not
            // get this hindrance from the view model.
            case FusionScreenViewModel.Hindrance.Training:
                training!.ShowLockDialog(hero, Retry);
                break;
            case FusionScreenViewModel.Hindrance.Locked:
                LoadDialog("HeroCard.LockSacrifice.UnlockToSacrificeCharacter".Translate(("character", hero.DisplayName)),
                    "HeroCard.LockSacrifice.UnlockHero".Translate(),
                    "HeroCard.LockSacrifice.Unlock".Translate(), "Cancel", DialogSentiment.Negative).onAccept += () =>
                    {
                        // Must come before Retry, because the repeated press asks the view model
                        // again and would otherwise meet the same lock.
                        fusion.Unlock(hero);
                        Retry();
                    };
                break;
            case FusionScreenViewModel.Hindrance.NotGrown:
                AskToUpgrade(requirement, hero);
                break;
        }

        // Repeats the whole press, not just the adding, so a hero with several obstacles gets them
        // one after another, for example first Locked and then NotGrown.
        void Retry() => Press(requirement, hero, place, placed);
    }

    /// <summary>
    /// Missing gold only changes the color of the price. Accepting runs `fuse` regardless, so the
    /// check for enough gold is up to the caller.
    /// </summary>
    public void AskToFuse(FusionRecipe recipe, Action fuse)
    {
        var text = fusion.IsDragonFusion ? "Fusion.ConfirmDialog.MessageDragon" : "Fusion.ConfirmDialog.Message";
        LoadDialog(text.Translate(), "Summon.Fusion".Translate(), "Fusion.Fuse".Translate().InCapitals(), "Cancel", DialogSentiment.Positive,
            okStringRight: fusion.GoldCostOf(recipe).ToGameString(), acceptButtonIconSprite: "gold",
            acceptButtonRightColor: fusion.HasEnoughGoldFor(recipe) ? null : TextStyles.UnaffordableColor).onAccept += fuse;
    }

    public void AskForGold(ISceneElement place) =>
        Ask(new GenericGetMoreRequestedSignal(GetMoreType.Gold, isInsufficientFunds: true), place, "Altars.NotEnoughGold");

    /// Opens the list of ways to get a hero who meets this fusion requirement. If there are none, says so at `place`.
    public void ShowGetMore(IFusionRequirementConfig requirement, ISceneElement place)
    {
        // Needs a current event with a primary character. The class or faction to search for comes
        // from that prize, not from the requirement.
        var prize = fusion.CurrEventConfig!.PrimaryCharacterBaseData!;
        var isOfClass = DragonFusionUtils.ShouldUseClassRestriction(prize);
        // A specific hero is requested by his id. Otherwise exactly one restriction goes with the
        // rarity: (rarity, null, class) if the prize calls for a class, else (rarity, faction,
        // null).
        Ask(requirement.Type == IFusionRequirementConfig.RequirementType.SpecificHero
                ? new GenericGetMoreRequestedSignal(GetMoreType.SpecificCharacter, isInsufficientFunds: false, requirement.CharacterId)
                : new GenericGetMoreRequestedSignal(GetMoreType.GenericCharacter, isInsufficientFunds: false,
                    (requirement.Rarity, isOfClass ? null : (CharacterFaction?)prize.faction, isOfClass ? (CharacterClasses?)prize.classId : null)),
            place, "General.Unavailable");
    }

    public void Explain() => LoadDialog($"Fusion.InfoDialog.{Kind}.Content".Translate(), Title);

    public void ReportEnd() => LoadOkDialog("LiveEvents.Ended".Translate(("prefix", Title)), Title);

    /// Offers to upgrade a hero to the level that the fusion requires. Shows him before and after.
    void AskToUpgrade(IFusionRequirementConfig requirement, ICharacter hero)
    {
        var upgradedHero = fusion.GetRankedUpHero(requirement, hero)!;
        var change = new SceneObject("Growth").Center(500, 120);
        var row = change.Row(spacing: 26).Fill();
        row.HeroCell(hero, width: 104).IgnoresTouches();
        row.Icon("arrow", 44).Mirrored();
        row.HeroCell(upgradedHero, width: 104).IgnoresTouches();
        // The level is mentioned only if it has to rise: from level 10 to 20 takes the first text,
        // equal levels take the second.
        var text = hero.Level < upgradedHero.Level ? "Fusion.RequirementDialog.ContentWithLevel" : "Fusion.RequirementDialog.Content";
        LoadDialog(text.Translate(("Rank", upgradedHero.Rank), ("Level", upgradedHero.DisplayLevel), ("AscensionLevel", upgradedHero.AscensionLevel)),
            AttentionCapitalized, "General.UpgradeVerb".Translate(), "Cancel", DialogSentiment.Positive,
            content: change).onAccept += () => router.Open(new AltarOpenSignal(AltarFor(hero, upgradedHero), hero));
    }

    /// <summary>
    /// Picks the altar for the next step, not for the whole way. Rank is compared first: a hero of
    /// rank 4 who needs rank 5 goes to LevelUp while he has levels left, and to RankUp after that.
    /// Ascension counts only when rank and level suffice.
    /// </summary>
    static AltarType AltarFor(ICharacter hero, ICharacter upgradedHero)
    {
        if (hero.Rank < upgradedHero.Rank) return hero.HasMoreLevels ? AltarType.LevelUp : AltarType.RankUp;
        if (hero.Level < upgradedHero.Level) return AltarType.LevelUp;
        if (hero.AscensionLevel < upgradedHero.AscensionLevel) return AltarType.Ascend;
        // Reached only if the hero already matches in all three values. The error is logged, and
        // the caller still gets a valid altar to open.
        VududuzLogger.LogError("Selecting altar for upgrade but none is needed");
        return AltarType.LevelUp;
    }

    void Ask<TSignal>(TSignal more, ISceneElement place, string fallback)
    {
        if (!router.TryOpen(more)) labels.PopQuickLabel(place, fallback.Translate(), playSound: true);
    }
}
