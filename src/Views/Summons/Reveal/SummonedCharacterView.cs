using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Avatars;
using Game.Avatars.Slots;
using Game.Characters;
using Game.Rewards;
using Infrastructure.Wiring;

namespace Game.Summons.Reveal;

/// A summoned character, initially only a silhouette. Shards are shown as a reward cell.
public sealed class SummonedCharacterView : Component
{
    public const string PoolTag = nameof(SummonAnimationManager);

    /// The scale of a summoned human character, and a factor for the height of larger ones.
    const float HERO_SCALE = 3.9f, GiantHeight = 1.2f;
    const int Shades = 16;

    static readonly Material[] shades = [.. Enumerable.Range(0, Shades).Select(step => Dimmed(step / (float)Shades))];

    [Inject] readonly IHeroesMemoryPool heroesMemoryPool = null!;

    public required LoadCharacterAvatar heroContainer { get; init; }
    public required Button heroClickableArea { get; init; }
    public required Group figure { get; init; }
    public required Group body { get; init; }
    public required RewardCell shardRewardCell { get; init; }

    /// The visibility of the summoned character's silhouette, or of the reward cell for shards, from 0 to 1.
    public float Shape { set => figure.Alpha = value; }

    /// The brightness of the summoned character's colours, from 0 (a black silhouette) to 1 (normal colours). Reward cells for shards always have normal
    /// colours.
    public float Brightness { set => body.Material = value >= 1 ? null : shades[(int)(Math.Max(0, value) * Shades)]; }

    /// Creates the view. The character stands on its lower edge.
    public static SummonedCharacterView Build(ISceneElement parent)
    {
        var area = parent.Child("Newcomer").Add(new TouchArea()).Bottom(460, 560);
        var figure = area.Child("Figure").Fill().Add(new Group());
        var body = figure.Child("Body").Fill().Add(new Group());
        return area.Object.Add(new SummonedCharacterView
        {
            heroClickableArea = area.Touchable(),
            figure = figure,
            body = body,
            heroContainer = body.Child("Feet").Bottom(0, 0).Add(new LoadCharacterAvatar()),
            shardRewardCell = figure.EmptyRewardCell(size: 290).Bottom(y: 120),
        });
    }

    public async Task Load(CancellationToken token, ICharacter character, PlayerReward reward)
    {
        Clear();
        if (reward.IsShardReward)
        {
            shardRewardCell.LoadReward(reward);
            return;
        }
        await heroContainer.LoadFromPool(token, heroesMemoryPool, character.BaseId, PoolTag,
            character, scale: HERO_SCALE, shouldFadeIn: false, giantHeight: GiantHeight);
    }

    public void PlayRevealAnimation() => heroContainer.HeroAnimations?.TriggerGachaRevealOnce();

    public void Clear()
    {
        heroContainer.ClearCharacter();
        shardRewardCell.ClearReward();
        (Shape, Brightness) = (0, 0);
    }

    protected override void OnDisable() => heroesMemoryPool.DespawnAllByTag(PoolTag);

    static Material Dimmed(float share) => Material.Of([share, 0, 0, 0, 0, 0, share, 0, 0, 0, 0, 0, share, 0, 0, 0, 0, 0, 1, 0]);
}
