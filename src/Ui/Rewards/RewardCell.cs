using Engine;
using Engine.Animation;
using Engine.Drawing;
using Game.Artifacts;
using Game.Kit.Surfaces;
using Game.Rewards.Items;
using Game.Rewards.Looks;
using Game.Screens.Tooltips;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Widgets.Artifacts;
using Game.Widgets.Audio;
using Game.Widgets.Lists;
using Game.Widgets.Pictures;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Rewards;

/// One reward on the ground of its colour. A tap tells what it is.
public class RewardCell : AnimatedListItem
{
    const float CountSeconds = 1, SpinnerDelay = .1f, CompactSize = 100;

    [Inject] readonly RewardDetailsPresenter? details = null;
    [Inject] readonly ShardProgressCalculator? shardBars = null;
    [Inject] readonly AudioManager? audio = null;

    RewardCellOptions options = RewardCellOptions.Plain;
    ShardProgress? bar;
    StaticSprite? picture;
    float counted = CountSeconds, waited;
    bool isPremium, needsBar;

    /// Its picture is in place.
    public event Action? onRewardLoaded;

    public required RewardCellVisuals Face { get; init; }

    public PlayerReward? Reward { get; private set; }
    public bool IsLoading { get; private set; }
    public virtual RewardCellKind Kind => RewardCellKind.OnePiece;
    public SceneObject IconRectTransform => Face.Icon.Object;

    public bool IsClaimed
    {
        get => Face.IsVeiled;
        set => Face.IsVeiled = value;
    }

    public void LoadReward(PlayerReward reward, RewardCellOptions? options = null)
    {
        if (!IsAlive)
        {
            VududuzLogger.LogWarning("Call LoadReward on an invalid RewardCell");
            return;
        }

        options = this.options = options ?? RewardCellOptions.Plain;
        (Reward, IsLoading, waited, bar, isPremium) = (reward, true, 0, null, false);
        needsBar = options.allowProgressBar && reward.IsShardReward;
        counted = options is { animated: true, hideAmount: false } && !reward.ShowsRankForAmount ? 0 : CountSeconds;

        var character = reward.IsCharacterReward && reward.AsCharacterBaseData is { IsSupported: true } known ? known : null;
        picture = character is null ? PictureOf(reward) : new CellPortrait(character.CharClass);
        Face.Clear();
        Face.ShowGround(options.removeRewardFrame ? null : GetBackgroundColor());
        Face.ShowPicture(picture, fillsCell: character is not null);
        if (character is not null) Face.ShowCharacter(character.classId, options.shouldShowCharacterLevel ? reward.CharacterLevel : null);
        if (!options.forceHideStars && reward.Ranks(Kind) is var (lowest, highest)) Face.ShowRanks(lowest, highest);
        if (options.showsName && character is not null) Face.ShowName(character.LocalizedName);
        Face.ShowTopText(reward.TopText(isCompact: Face.Size < CompactSize), isBesideSign: reward.IsArtifactReward);
        Face.ShowLabel(reward.Label(options.labelData));
        Face.ShowMarks(isSold: reward is { IsArtifactReward: true, WasArtifactMarkedForSell: true }, isNew: options.showNewBadge && character is not null);
        IsClaimed = options.shouldShowCollectedOverlay;
        SetAmountText(options.hideAmount || reward.ShowsRankForAmount ? "" : counted < CountSeconds ? reward.AmountText(0) : reward.AmountText());
        Decorate(reward);
        Object.SetActive(true);
    }

    /// What may come, and how much of it.
    public void LoadRangedReward(RewardWithRange rangedReward, ILabeledData? labelData = null)
    {
        LoadReward(rangedReward.reward, new() { labelData = labelData });
        if (!rangedReward.reward.ShowsRankForAmount) SetAmountText(rangedReward.ToRangeText());
    }

    /// Empty and out of sight, until the next reward.
    public void ClearReward()
    {
        (Reward, options, IsLoading, needsBar, counted) = (null, RewardCellOptions.Plain, false, false, CountSeconds);
        CompleteAnimation();
        Face.Clear();
        Object.SetActive(false);
    }

    /// A piece of gear stands on the colour of its set, as everywhere.
    public RgbaColor? GetBackgroundColor() =>
        options.backgroundColorKey is null && Reward is { ArtifactSet.BackgroundColor: { A: > 0 } own, ArtifactType: not ArtifactType.RandomArtifact } ? own
        : (options.backgroundColorKey ?? Reward?.BackgroundColorKey(Kind)) is { } key ? DataLoader.Table<ColorsLibraryObject>().GetColor(key) : null;

    /// It glows in its colour, and is louder when it comes.
    public void SetPremium(bool isPremium)
    {
        this.isPremium = isPremium;
        Face.ShowGlow(isPremium ? GetBackgroundColor() : null);
    }

    public void PlayPremiumRewardVfx() => Face.Sparkle(GetBackgroundColor());
    public void PlayRevealSfx() => audio?.PlayRewardRevealSfx(isPremium);

    public void DisplayTooltip(Func<InfoTooltipProperties, InfoTooltipProperties>? modifier = null)
    {
        if (Reward is not null) details?.Show(Reward, Object, modifier);
    }

    /// Far from what is seen it needs no picture.
    public void ReleaseTextures() => Face.Icon.Clear();

    public void ReloadTextures()
    {
        if (picture is not null && Face.Icon.Picture is null) Face.Icon.Show(picture);
    }

    public override void CompleteAnimation()
    {
        base.CompleteAnimation();
        Face.Rest();
    }

    public override void Update()
    {
        base.Update();
        if (Reward is not { } reward) return;

        if (IsLoading && Face.Icon.Picture is not null) AwaitPicture();
        if (needsBar) BeginBar(reward);
        if (counted < CountSeconds && AlphaGroup.Alpha > 0) Count(reward);
    }

    /// All souls look alike in a cell: its stars tell them apart.
    protected virtual StaticSprite PictureOf(PlayerReward reward) => reward switch
    {
        { ArtifactSet: { } set } => ArtifactPictures.Of(reward.ArtifactType, set).InCell,
        { IsItem: true } when !options.forceHideStars && ConsumableItemSystem.IsHeroSoulItem(reward.itemId) => new IconPicture("hero-soul"),
        _ => RewardUtils.RewardToSprite(reward),
    };

    /// After all else is in place.
    protected virtual void Decorate(PlayerReward reward) { }

    protected virtual void SetAmountText(string text) => Face.Amount.Text = text;

    protected override void OnCreate()
    {
        Face.Button.Clicked += () =>
        {
            if (AlphaGroup.Alpha > 0 && options.onRewardClickedAction?.Invoke(this) != true) DisplayTooltip();
        };
        OnAnimationStart += PlayRevealSfx;
    }

    void AwaitPicture()
    {
        IsLoading = !Object.Scene!.Pictures.IsReady(picture!, Face.Icon.Object.Size);
        waited += Loop.UnscaledDelta;
        Face.ShowSpinner(IsLoading && waited > SpinnerDelay);
        if (!IsLoading) onRewardLoaded?.Invoke();
    }

    /// Not before the cell lives: a scene fills it before it has any services.
    void BeginBar(PlayerReward reward)
    {
        (needsBar, bar) = (false, shardBars?.Of(reward, options.postAmountOverride, options.allowHeroShardsProgressBar));
        if (bar is not var (before, _, needed)) return;

        counted = 0;
        Face.ShowBar(before, needed);
    }

    void Count(PlayerReward reward)
    {
        counted = Math.Min(CountSeconds, counted + Loop.UnscaledDelta);
        var part = (double)Curve.Soft.At(counted / CountSeconds);
        if (options is { animated: true, hideAmount: false }) SetAmountText(reward.AmountText((int)Math.Ceiling(part * reward.amount)));
        if (bar is var (before, after, needed)) Face.ShowBar((float)double.Lerp(before, after, part), needed);
    }
}
