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

/// A cell that shows a reward. A click shows its details.
public class RewardCell : AnimatedListItem
{
    const float CountSeconds = 1, SpinnerDelay = .1f, CompactSize = 100;

    [Inject] readonly RewardDetailsPresenter? details = null;
    [Inject] readonly ShardProgressCalculator? shardBars = null;
    [Inject] readonly AudioManager? audio = null;

    RewardCellOptions options = RewardCellOptions.Plain;
    ShardProgressData? bar;
    StaticSprite? picture;
    float countedSeconds = CountSeconds, waited;
    bool isPremium, needsBar;

    /// Raised when the reward's image is loaded.
    public event Action? onRewardLoaded;

    public required RewardCellVisuals Face { get; init; }

    public PlayerReward? Reward { get; private set; }
    public bool IsLoading { get; private set; }
    public virtual RewardCellDesign Kind => RewardCellDesign.OnePiece;
    public SceneObject IconRectTransform => Face.Icon.Object;

    public bool IsClaimed
    {
        get => Face.HasOverlay;
        set => Face.HasOverlay = value;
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
        countedSeconds = options is { animated: true, hideAmount: false } && !reward.ShowsRankForAmount ? 0 : CountSeconds;

        var character = reward.IsCharacterReward && reward.AsCharacterBaseData is { IsSupported: true } known ? known : null;
        picture = character is null ? PictureOf(reward) : new CellPortrait(character.CharClass);
        Face.Clear();
        Face.ShowBackground(options.removeRewardFrame ? null : GetBackgroundColor(), reward.RewardRarity);
        Face.ShowPicture(picture, fillsCell: character is not null);
        if (character is not null) Face.ShowCharacter(character.classId, options.shouldShowCharacterLevel ? reward.CharacterLevel : null);
        if (!options.forceHideStars && reward.Ranks(Kind) is var (lowest, highest)) Face.ShowRanks(lowest, highest);
        if (options.showsName && character is not null) Face.ShowName(character.LocalizedName);
        Face.ShowTopText(reward.TopText(isCompact: Face.Size < CompactSize), isBesideSign: reward.IsArtifactReward);
        Face.ShowLabel(reward.Label(options.labelData));
        Face.ShowMarks(isSold: reward is { IsArtifactReward: true, WasArtifactMarkedForSell: true }, isNew: options.showNewBadge && character is not null);
        IsClaimed = options.shouldShowCollectedOverlay;
        SetAmountText(options.hideAmount || reward.ShowsRankForAmount ? "" : countedSeconds < CountSeconds ? reward.AmountText(0) : reward.AmountText());
        Decorate(reward);
        Object.SetActive(true);
    }

    /// Shows a possible reward with the range of its amount. labelData is an optional badge with a text on the reward.
    public void LoadRangedReward(RewardWithRange rangedReward, ILabeledData? labelData = null)
    {
        LoadReward(rangedReward.reward, new() { labelData = labelData });
        if (!rangedReward.reward.ShowsRankForAmount) SetAmountText(rangedReward.ToRangeText());
    }

    /// Removes the reward and hides the cell.
    public void ClearReward()
    {
        (Reward, options, IsLoading, needsBar, countedSeconds) = (null, RewardCellOptions.Plain, false, false, CountSeconds);
        CompleteAnimation();
        Face.Clear();
        Object.SetActive(false);
    }

    /// The colour of the cell's background: that of the artifact's set or of the reward, unless the cell's options contain another one.
    public RgbaColor? GetBackgroundColor() =>
        options.backgroundColorKey is null && Reward is { ArtifactSet.BackgroundColor: { A: > 0 } own, ArtifactType: not ArtifactType.RandomArtifact } ? own
        : (options.backgroundColorKey ?? Reward?.BackgroundColorKey(Kind)) is { } key ? DataLoader.Table<ColorsLibraryObject>().GetColor(key) : null;

    /// Adds a glow to the reward's cell, and plays a more noticeable sound when the cell appears.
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

    /// Releases the reward's image while the cell is outside of the visible area.
    public void ReleaseTextures() => Face.Icon.Clear();

    public void ReloadTextures()
    {
        if (picture is not null && Face.Icon.Picture is null) Face.Icon.Show(picture);
    }

    public override void CompleteAnimation()
    {
        base.CompleteAnimation();
        Face.StopAnimation();
    }

    public override void Update()
    {
        base.Update();
        if (Reward is not { } reward) return;

        if (IsLoading && Face.Icon.Picture is not null) AwaitPicture();
        if (needsBar) BeginBar(reward);
        if (countedSeconds < CountSeconds && AlphaGroup.Alpha > 0) Count(reward);
    }

    /// The image of a reward. Hero souls, which replace heroes as sacrifices at the altar, have the same icon for all ranks, since the stars show the rank.
    protected virtual StaticSprite PictureOf(PlayerReward reward) => reward switch
    {
        { ArtifactSet: { } set } => ArtifactPictures.Of(reward.ArtifactType, set).InCell,
        { IsItem: true } when !options.forceHideStars && ConsumableItemSystem.IsHeroSoulItem(reward.itemId) => new IconPicture("hero-soul"),
        _ => RewardUtils.RewardToSprite(reward),
    };

    /// Called after the cell is filled, for additional changes by derived classes.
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

    /// Shows the progress bar for shards. Delayed until the cell has its services, since some scenes fill the cell earlier.
    void BeginBar(PlayerReward reward)
    {
        (needsBar, bar) = (false, shardBars?.Of(reward, options.postAmountOverride, options.allowHeroShardsProgressBar));
        if (bar is not var (before, _, needed)) return;

        countedSeconds = 0;
        Face.ShowBar(before, needed);
    }

    void Count(PlayerReward reward)
    {
        countedSeconds = Math.Min(CountSeconds, countedSeconds + Loop.UnscaledDelta);
        var part = (double)Curve.Soft.At(countedSeconds / CountSeconds);
        if (options is { animated: true, hideAmount: false }) SetAmountText(reward.AmountText((int)Math.Ceiling(part * reward.amount)));
        if (bar is var (before, after, needed)) Face.ShowBar((float)double.Lerp(before, after, part), needed);
    }
}
