using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.Typography;
using Game.Characters;
using Game.Dragons;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Sounds;
using Game.Tutorials;
using Game.Widgets.Audio;
using Game.Widgets.Colors;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Summons.Reveal;

/// The summoning animation: darkness, a light in the colour of the rarity, a silhouette, then the character.
public sealed partial class SummonAnimationManager : PresentableScreen, IUIControllerViewVoidPayload
{
    const double TimeoutSeconds = 3;

    [Inject] readonly AudioManager audioManager = null!;
    [Inject] readonly ICharacterFactory characterFactory = null!;
    [Inject] readonly CharacterCardOpener cards = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    readonly Queue<SummonedReward> remainingRewards = [];
    SummonRevealOptions? reveal;
    CancellationTokenSource? performance;
    ICharacter? heroReward;
    ObjectRarity rarity;
    int totalBonusDragonCoins;
    bool isMany, isFromShards, allowBackButton;

    public override bool ShowsPrize => true;

    public required SummonCircleView circle { get; init; }
    public required SpriteGraphic pedestal { get; init; }
    public required HatchingEggView nestedEgg { get; init; }
    public required SummonedCharacterView summonedCharacter { get; init; }
    public required SceneObject waiting { get; init; }
    public required MultiSummonRevealView multiReveal { get; init; }
    public required SummonedCharacterInfoPanel characterInfo { get; init; }
    public required SceneObject confetti { get; init; }
    public required Animator animator { get; init; }
    public required SceneObject buttons { get; init; }
    public required ActionButton summonAgainButton { get; init; }
    public required DragonShopToolbarButton dragonShopButton { get; init; }

    /// The "Continue" button, which shows the next character if a summon gives several.
    public required ActionButton freeSummonButton { get; init; }
    public required ContainedComponent<Label> summonAgainButtonTooltip { get; init; }

    public override TutorialScreenType? TutorialScreenType => Tutorials.TutorialScreenType.SummonAnimation;

    /// True while the animation reveals the summoned characters. False while it only shows the burning magic circle at the beginning.
    public bool IsRevealing => animator.Current is not (null or Gathering or Burning);

    bool IsDragon => reveal?.Nest is not null;

    /// True if the summon screen can be closed, which is only possible after the character is revealed. If there are more characters, shows the next one
    /// instead.
    public override bool OnBackCloseAttempt()
    {
        if (!allowBackButton || remainingRewards.Count == 0) return allowBackButton;
        Continue();
        return false;
    }

    public void Reveal(SummonRevealOptions next) => _ = Run(token => Perform(next, isTogether: false, token));

    /// Shows all summoned characters together. False if summoning them has failed.
    public async Task<bool> RevealMany(SummonRevealOptions next)
    {
        var wereSeen = false;
        await Run(async token => wereSeen = await Perform(next, isTogether: true, token));
        return wereSeen;
    }

    protected override void OnCreate()
    {
        SetUpAnimator();
        freeSummonButton.Clicked += Continue;
        summonAgainButton.Clicked += () => reveal?.Again?.Call();
        dragonShopButton.OnShopButtonClickedEvent += CloseIfShowing;                 // the shop may have replaced this screen already
        summonedCharacter.heroClickableArea.Clicked += () =>
        {
            if (heroReward is null || !allowBackButton) return;
            Play(nameof(Effects.Tap));
            cards.Show(heroReward, [heroReward], heroReward.IsDragon ? CardViewMode.Tavern : CardViewMode.ViewOnly);
        };
    }

    protected override void OnEnable()
    {
        audioManager.TemporaryMuteMusic = true;
        if (LocalPlayer is { } player) ListenWhileOn(() => player.onPlayerInventoryChanged += ShowPrice, () => player.onPlayerInventoryChanged -= ShowPrice);
    }

    protected override void OnDisable()
    {
        performance?.Cancel();
        audioManager.TemporaryMuteMusic = false;
        summonedCharacter.Clear();
        multiReveal.Clear();
        Finish();
    }

    void Continue() => _ = Run(token => OrClose(async () =>
    {
        await ShowNext(token);
        return true;
    }, token));

    async Task<bool> Perform(SummonRevealOptions next, bool isTogether, CancellationToken cancellationToken)
    {
        performance?.Cancel();
        performance = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        var token = performance.Token;
        Finish();
        (reveal, isMany) = (next, isTogether);
        signals.TryFire(new SummonAnimationStateChangedSignal(isPlaying: true));
        Darken();
        return await OrClose(async () =>
        {
            foreach (var summoned in (await Await(next.Coming, token))?.Rewards ?? []) remainingRewards.Enqueue(summoned);
            if (remainingRewards.Count == 0) return false;
            await (isTogether ? ShowAll(token) : ShowNext(token));
            return true;
        }, token);
    }

    /// Calls `show`, which displays the result of a summon, and returns its answer. If that is false or `show` throws, closes the screen, so that it doesn't
    /// stay dark.
    async Task<bool> OrClose(Func<Task<bool>> show, CancellationToken token)
    {
        var isShown = false;
        try { return isShown = await show(); }
        finally { if (!isShown && !token.IsCancellationRequested) Close(); }
    }

    /// Waits for the server's answer to a summon. Null if the summon wasn't possible. If the answer takes long, a loading animation is shown.
    async Task<SummonOutcome?> Await(Task<SummonOutcome?> pending, CancellationToken token)
    {
        if (!pending.IsCompleted) await Task.WhenAny(pending, Loop.Delay(TimeoutSeconds, unscaled: true, token));
        waiting.SetActive(!pending.IsCompleted);
        try { return await pending.WaitAsync(token); }
        finally { waiting.SetActive(false); }
    }

    void Finish()
    {
        remainingRewards.Clear();
        if (reveal is not { } seen) return;
        reveal = null;
        signals.TryFire(new SummonAnimationStateChangedSignal(isPlaying: false));
        seen.OnDismissed?.Invoke();
    }

    /// Hides everything that is left from the previous summon, and starts the summoning animation.
    void Darken()
    {
        allowBackButton = false;
        heroReward = null;
        var place = DragonSummonBackgrounds.Get(reveal!.Nest ?? default);
        circle.LightUp(IsDragon ? place.Background : "tavern");
        nestedEgg.ShowEgg(place.FullEggRef);
        nestedEgg.Object.SetActive(IsDragon);
        summonedCharacter.Clear();
        multiReveal.Clear();
        foreach (var later in (ISceneElement[])[pedestal, characterInfo, confetti, buttons, summonAgainButtonTooltip.Container, dragonShopButton])
            later.Object.SetActive(false);
        animator.Play(Gathering);
    }

    async Task ShowNext(CancellationToken token)
    {
        if (remainingRewards.Count == 0) return;
        var isFurther = heroReward is not null;
        if (isFurther) Darken();
        var summoned = remainingRewards.Dequeue();
        heroReward = characterFactory.CreateWithBaseInitials(summoned.Reward.itemId, null)
            ?? throw new InvalidOperationException("Hero reward is null in summon animation");
        rarity = heroReward.Rarity;
        isFromShards = summoned.Reward.shouldSkipEarningCoins;
        totalBonusDragonCoins += summoned.Reward.coinsEarned ?? 0;
        characterInfo.Prepare(heroReward, summoned.IsNewHero, summoned.Reward.IsShardReward, reveal!.HidesRatings);
        pedestal.Show(new Pedestal(Palette.Rarity(rarity), IsFree: false));
        await Task.WhenAll(summonedCharacter.Load(token, heroReward, summoned.Reward), circle.Prepare(Palette.Rarity(rarity)), WaitForGathering(token));
        token.ThrowIfCancellationRequested();
        animator.Play(StateName(rarity, isMany: false));
    }

    async Task ShowAll(CancellationToken token)
    {
        rarity = remainingRewards.Select(summoned => summoned.Reward.AsCharacterBaseData!.Rarity).MaxBy(each => each.RarityIndex());
        await Task.WhenAll(multiReveal.Prepare([.. remainingRewards]), circle.Prepare(Palette.Rarity(rarity)), WaitForGathering(token));
        token.ThrowIfCancellationRequested();
        animator.Play(StateName(rarity, isMany: true));
        await Loop.Until(() => !animator.IsPlaying, token);
        await Loop.Delay(multiReveal.Seconds - FlashSeconds + RestSeconds, unscaled: true, token);
    }

    /// Waits until the first part of the summoning animation is complete, even if the server has already responded.
    Task WaitForGathering(CancellationToken token) => Loop.Until(() => animator.Current is Burning, token);

    void OfferNext()
    {
        allowBackButton = true;
        var (hasMore, summonAgain) = (remainingRewards.Count > 0, reveal?.Again);
        var canSummonAgain = !hasMore && summonAgain is not null && summonAgain.IsOpen?.Invoke() != false;
        freeSummonButton.Object.SetActive(hasMore);
        closeButton!.Object.SetActive(!hasMore);
        if (summonAgainButton.Object.SetActiveState(canSummonAgain))
        {
            ShowPrice();
            summonAgainButtonTooltip.ShowText(summonAgain!.Hint?.Invoke());
            if (summonAgainButtonTooltip.Container.ActiveSelf) characterInfo.skill.SetActive(false);
        }
        buttons.SetActive(true);
        dragonShopButton.Show(isWanted: IsDragon && !isFromShards, totalBonusDragonCoins);
        totalBonusDragonCoins = 0;
    }

    /// Shows the price of summoning another character on the button for that, and whether the player can pay it.
    void ShowPrice()
    {
        if (reveal?.Again is not { } summonAgain) return;
        var (icon, price, canPay) = summonAgain.Price();
        summonAgainButton.ShowPrice(icon, $"{price}", canPay);
    }

    void Play(string sound) => audioManager.PlayEffect(new(sound));
}
