using Engine;
using Game.Avatars;
using Game.Avatars.Slots;
using Game.Characters;
using Game.Completion;
using Game.Completion.Pieces;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Players;
using Game.Players.Boosts;
using Game.Screens;
using Infrastructure.Diagnostics;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Stages.AfterBattle;

/// The party on the result screen, with the heroes who have died and the experience that each has gained.
public sealed class ReasonStageVictory : Component
{
    const float CharacterViewAnimationDelay = 1, Width = 556, WidestStep = 122, DragonSteps = 1.7f;

    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IXpBoostManager xpBoostManager = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly CharacterCardOpener cards = null!;
    [Inject] readonly HeroUpgradeAdvisor advice = null!;
    CompletionScreenCharactersData? data;
    bool isVictory, isRewarded, shouldClearAvatars, shouldShowHeroUpgradeTooltip;

    public required HeroesCanvasContainer heroesCanvasContainer { get; init; }

    /// The level and experience of each character, shown below the avatars.
    public required VictoryReasonCharacterView[] characterViews { get; init; }
    public required VictoryReasonCharacterView dragonCharacterView { get; init; }
    public required LoadCharacterAvatar dragonAvatar { get; init; }

    public bool HasCharacters => Heroes.Count > 0;

    /// True if there are upgrade buttons below heroes who have died.
    public bool OffersUpgrades => IsOffered(dragonCharacterView) || Array.Exists(characterViews, IsOffered);

    IReadOnlyList<ICharacter> Heroes => data?.CharactersBeforeXp ?? [];

    static bool IsOffered(VictoryReasonCharacterView view) => view.Object.ActiveSelf && view.upgradeButton.Object.ActiveSelf;

    /// The area that the party takes on a battle's result page in wide windows, from the heads to the elements below the feet. `part` is the object that
    /// contains the party.
    internal WideOutcomeLayout.Band InWide(SceneObject part)
        => new(part, Width: 700, () => (-Object.Position.Y, (OffersUpgrades ? 330 : 270) - Object.Position.Y));

    /// Shows the party's characters after a battle, immediately or when the panel becomes active.
    public void LoadCharacters(
        CompletionScreenCharactersData? characters, bool isVictory, bool shouldClearAvatars = false, bool shouldShowUpgradeButtonIfNeeded = true,
        bool shouldShowHeroUpgradeTooltip = false)
    {
        (data, this.isVictory, isRewarded, this.shouldClearAvatars) = (characters, isVictory, false, shouldClearAvatars);
        this.shouldShowHeroUpgradeTooltip = shouldShowHeroUpgradeTooltip;
        for (var i = 0; i < characterViews.Length; i++)
            characterViews[i].Init(Heroes.ElementAtOrDefault(i), isDead: i < Heroes.Count
                && HasFallen(Heroes[i]), OpenHeroCardRequested, shouldShowUpgradeButtonIfNeeded && CanUpgrade(Heroes.ElementAtOrDefault(i)));
        dragonCharacterView.Init(data?.Dragon, isDead: !isVictory, OpenHeroCardRequested, shouldShowUpgradeButtonIfNeeded: true);
        LineUp();
        if (IsOn) ShowAvatars().Forget();
    }

    /// Fills the experience bars of the heroes after a battle. With shouldCelebrate, the living heroes and the dragon cheer first.
    public async Task RewardAccepted(bool shouldCelebrate, CancellationToken token = default)
    {
        if (data is not { } shown || !HasCharacters) return;
        if (shouldCelebrate)
        {
            foreach (var slot in heroesCanvasContainer.loadAvatars.Where(slot => !slot.IsDead)) slot.HeroAnimations?.TriggerVictoryOnce();
            dragonAvatar.HeroAnimations?.TriggerCelebrateOnce();
        }
        await Loop.Delay(CharacterViewAnimationDelay, unscaled: true, token: token);
        if (data != shown || !IsOn) return;

        if (xpBoostManager.HasBoost()) signals.TryFire(new AnimateTopPanelXpBoostSignal());
        isRewarded = true;
        foreach (var (view, hero) in characterViews.Zip(Heroes))
            if (shown.RewardsPerCharacter.TryGetValue(hero.SerialId, out var gained)) view.AnimateRewards(gained, shouldCelebrate);
    }

    protected override void OnEnable()
    {
        if (Object.GetInParents<PresentableScreen>() is { } screen)
            ListenWhileOn(() => screen.OnGainedFocusEvent += RefreshHeroes, () => screen.OnGainedFocusEvent -= RefreshHeroes);
        ShowAvatars().Forget();
    }

    bool HasFallen(ICharacter hero) => data!.Survivors?.Contains(hero.SerialId) == false;

    /// True if the game can suggest an upgrade for the hero. Otherwise, the result screen shows no upgrade button for him.
    bool CanUpgrade(ICharacter? hero)
        => hero is not null && players.LocalPlayer?.GetCharacterBySerialId(hero.SerialId) is { } own && advice.Find(own) is not null;

    /// Updates the heroes on the result screen, since the player may have upgraded some of them.
    void RefreshHeroes()
    {
        if (!isRewarded || players.LocalPlayer is not { } player) return;
        foreach (var view in characterViews.Append(dragonCharacterView)) view.RefreshHero(player);
    }

    /// Distributes the party's characters evenly on the result screen. Dragons need more room than heroes, and there is some space at both ends.
    void LineUp()
    {
        var present = characterViews.Append(dragonCharacterView).Where(view => view.Object.ActiveSelf).ToList();
        if (present.Count == 0) return;
        var distance = present.Sum(Steps) - (Steps(present[0]) + Steps(present[^1])) / 2;
        var (step, left) = (Math.Min(WidestStep, Width / Math.Max(1, distance)), (distance + Steps(present[0])) / -2);
        foreach (var view in present)
        {
            view.Object.Position = view.Object.Position with { X = (left + Steps(view) / 2) * step };
            left += Steps(view);
        }

        float Steps(VictoryReasonCharacterView view) => view == dragonCharacterView ? DragonSteps : 1;
    }

    async Task ShowAvatars()
    {
        if (data is not { } shown) return;
        await heroesCanvasContainer.Init(
            Heroes, actionPressedDelegate: null, HeroesCanvasContainer.LoadTypes.ByArrayOrder,
            livingCharactersSerialIds: shown.Survivors, shouldClearAvatars: shouldClearAvatars);
        if (data != shown || !IsOn) return;
        await heroesCanvasContainer.LoadAvatar(DestroyToken, dragonAvatar, shown.Dragon, isDead: !isVictory);
        dragonAvatar.HeroAnimations?.SetIdleVariant(IdleAnimationVariant.Variant1);
        if (shouldShowHeroUpgradeTooltip && IsOffered(characterViews[0])) Loop.Later(.5, PointAtUpgrade, unscaled: true, DestroyToken);
    }

    /// Points at the button for upgrading a hero, once, on the result screen of the player's first defeat.
    void PointAtUpgrade()
    {
        if (!shouldShowHeroUpgradeTooltip || Object.GetInParents<PresentableScreen>() is not { IsFocused: true }) return;
        shouldShowHeroUpgradeTooltip = false;
        characterViews[0].ShowUpgradeTooltip();
    }

    /// Opens the details of a hero who was clicked on the result screen. That screen only has copies, so the player's own hero is shown. With
    /// suggestionRequested, a suggested upgrade is shown there, too.
    void OpenHeroCardRequested(ICharacter character, bool suggestionRequested)
    {
        var player = players.LocalPlayer!;
        if (player.GetCharacterBySerialId(character.SerialId) is not { } own)
            BugsnagWrapper.Breadcrumb($"Character with id {character.SerialId} is missing, maybe sacrificed?");
        else cards.Show(own, own.IsDragon ? [own] : [.. Heroes.Select(hero => player.GetCharacterBySerialId(hero.SerialId)).OfType<ICharacter>()],
            initialState: suggestionRequested ? new HeroCardShowSuggestionInitialState() : null);
    }
}
