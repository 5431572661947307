/*
 * Shows one character on a pedestal, with name, rarity and event details. TavernHeroStrip creates
 * the items from Template, fills them with LoadCharacter, switches walking with Walk, and calls
 * ClearCharacter before it sets an item aside for reuse. Texts change at once but the avatar
 * arrives later, so isWalking keeps the latest wish until then, and loading lets a newer load or a
 * release cancel the running one.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Avatars;
using Game.Avatars.Slots;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Summons.Featured;
using Game.Wording;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Summons;

/// A character on a summon screen of the tavern. During an event for this character, also shows the increased chance, or the number of summons after which he
/// is guaranteed.
public sealed class TavernItem : Component
{
    /// <summary>
    /// TavernHeroStrip also divides its room by this width to find how many characters fit, so a
    /// change here moves the whole row.
    /// </summary>
    public const float Width = 165;

    const float AvatarScale = 1.9f;

    [Inject] readonly IHeroesMemoryPool heroesMemoryPool = null!;

    /// <summary>
    /// The source of the running load, otherwise null. Load resets it before the source is
    /// disposed, so Cancel doesn't meet a disposed one.
    /// </summary>
    CancellationTokenSource? loading;
    bool isWalking;

    public event Action<ICharacter>? onItemClicked;

    public static TemplateInstantiator<TavernItem> Template { get; } = new(Build);

    public required LoadCharacterAvatar charLoader { get; init; }
    public required SpriteGraphic pedestal { get; init; }
    public required Button itemAsButton { get; init; }
    public required Label title { get; init; }
    public required Label rarityLabel { get; init; }
    public required SimpleBadgeView boostedBadge { get; init; }
    public required ProgressBar guaranteedHeroMercySlider { get; init; }

    public ICharacter? Character { get; private set; }

    public void LoadCharacter(ICharacter character, SummonInstanceData summon, bool shouldLookRight, bool walks)
    {
        (Character, isWalking) = (character, walks);
        var rgbColor = Palette.Rarity(character.Rarity);
        pedestal.Show(new Pedestal(rgbColor, IsFree: false));
        title.Says(character.DisplayName.Replace(' ', '\n'));
        rarityLabel.Says(character.Rarity.Translate());
        rarityLabel.Style = rarityLabel.Style with { Color = rgbColor.Light(.35) };

        // Without a featured hero the id is null and equals no character's, so both event displays
        // below stay hidden.
        var (activeEvent, isFeatured) = (summon.featuredSummonEventData, summon.FeaturedHero?.id == character.BaseId);
        if (boostedBadge.Object.SetActiveState(isFeatured && activeEvent?.IsBoostedHero == true))
            boostedBadge.Init(BoostedSummonUtils.GetFeaturedHeroItemSubtitleText(summon) ?? "", rgbColor);
        if (guaranteedHeroMercySlider.Object.SetActiveState(isFeatured && activeEvent?.IsGuaranteedHero == true))
        {
            var (made, all) = (summon.summonsSinceLastGuaranteedHero, activeEvent!.GuaranteeHeroMaxTries);
            guaranteedHeroMercySlider.Color = new(rgbColor.Light(.4), rgbColor);
            // The cast prevents integer division, which would give 0 for 30 of 100 instead of .3.
            // Only the bar is clamped: at 120 of 100 it is full, while the label reads 120/100.
            guaranteedHeroMercySlider.Part = Math.Clamp(made / (float)all, 0, 1);
            guaranteedHeroMercySlider.Label.Text = $"{made}/{all}";
        }
        // If the loader already has this character, its avatar is kept and only the movement is
        // updated, which avoids a reload each time the strip refreshes.
        if (charLoader.CharacterBaseId != character.BaseId) Load(character, shouldLookRight).Forget();
        else Walk(walks, shouldLookRight);
    }

    public void Walk(bool walks, bool shouldLookRight)
    {
        // Stored before the check for an avatar, so that a change during loading isn't lost: Load
        // applies it when the avatar arrives. A character who stops keeps facing the same way.
        isWalking = walks;
        if (charLoader.Avatar is not { } avatar) return;
        avatar.Animations.SetIsMoving(walks);
        if (walks) avatar.Facing.shouldLookRight = shouldLookRight;
    }

    /// Removes the character, so that the view can be reused.
    public void ClearCharacter()
    {
        // The load is cancelled before the loader is cleared, so that a late avatar doesn't appear
        // in an item that was set aside.
        loading?.Cancel();
        charLoader.ClearCharacter();
        Character = null;
    }

    protected override void OnCreate() => itemAsButton.Clicked += () =>
    {
        if (Character is { } shown) onItemClicked?.Invoke(shown);
    };

    async Task Load(ICharacter character, bool shouldLookRight)
    {
        loading?.Cancel();
        // Linked to DestroyToken, so the load ends with the component as well as through a newer
        // load or ClearCharacter.
        using var cancellationSource = loading = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        try
        {
            // The name of TavernManager serves as the tag by which its OnDisable despawns the
            // avatars, so both places must use the same one.
            var avatar = await charLoader.LoadFromPool(cancellationSource.Token, heroesMemoryPool, character.BaseId,
                nameof(TavernManager), character, shouldLookRight, AvatarScale, shouldIgnoreLruCap: true);
            avatar?.Animations.SetIsMoving(isWalking);
        }
        finally { if (loading == cancellationSource) loading = null; }
    }

    /// Creates the view of a character whom the player can summon in the tavern. Below the feet there is room for the name, which characters in front don't
    /// cover.
    static TavernItem Build(SceneObject root)
    {
        var area = root.BottomLeft(Width, 400).Child("Area").Add(new TouchArea()).Fill();
        var stand = area.Child("Stand").Add(new SpriteGraphic()).Bottom(174, 72, y: 66);
        var feet = area.Child("Feet").Bottom(0, 0, y: 110);
        var badge = area.Tag("", Palette.Red).Top(y: 8);
        return root.Add(new TavernItem
        {
            charLoader = feet.Add(new LoadCharacterAvatar()),
            pedestal = stand,
            itemAsButton = area.Touchable().WithClickSound(),
            title = area.Text("", TextStyles.Bright(22)).Aligned(Align.Middle, Align.Start).AutoSize(14).Bottom(Width + 20, 56, y: -10)
                .OnCanvas(SortingLayer.UI),
            rarityLabel = area.Text("", TextStyles.Bright(18)).AutoSize(12).Bottom(Width - 10, 24, y: 44).OnCanvas(SortingLayer.UI),
            boostedBadge = badge,
            guaranteedHeroMercySlider = area.ProgressBar(BarColor.Prize, part: 0, textSize: 18).Top(140, 28, y: 12),
        });
    }
}
