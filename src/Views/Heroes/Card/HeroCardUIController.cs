/*
 * Opens the hero card on request. A HeroCardSignal brings a finished view model, while a character
 * mentioned in a text is first turned into a preview character with a view model in minion mode.
 * Both end in Answer, which passes the view model on as the screen's state.
 */
using Game.Characters;
using Game.Screens.Controllers;
using Game.Screens.Tooltips;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Heroes.Card;

public sealed class HeroCardUIController(
    UIControllerInjectedDependencies deps, IInfoTooltipUtils tooltipUtils, ICharacterFactory characters, HeroCardViewModel.Factory cards)
    : AbstractUIController<HeroCardView, VoidPayload>(deps, HeroCardScene.Name), IPriorityPreloadScreen
{
    public int PreloadOrder => 70;

    public override void Initialize()
    {
        base.Initialize();
        Listen<HeroCardSignal>(Answer);
        // Subscribing and unsubscribing are handed over as a pair and must name the same handler.
        Listen(() => tooltipUtils.OnCharacterCardRequested += ShowCreature, () => tooltipUtils.OnCharacterCardRequested -= ShowCreature);
    }

    /// Shows the details of a character that is mentioned in a text.
    void ShowCreature(int id, int rank, int level, int ascension)
        => Answer(new(cards.Create(characters.CreateCharacterForPreview(id, rank, level, ascension), null, CardViewMode.Minion)));

    /// <summary>
    /// Characters that this version doesn't support are not shown but logged, once under the given
    /// key. The screen's own payload is empty, because HeroCardView.LoadState takes its data from
    /// the state.
    /// </summary>
    void Answer(HeroCardSignal signal)
    {
        var character = signal.Payload.Character;
        if (character.IsSupportedInVersion) Show(new(), state: signal.Payload).Forget();
        else VududuzLogger.LogReportedErrorOnce($"Tried opening HeroCard for unsupported character {character.BaseId}", "HeroCardUnsupportedCharacter");
    }
}
