using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Avatars;
using Game.Avatars.Slots;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Kit;
using Game.Kit.Surfaces;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Heroes.Panels;

/// Somebody large on a stand of his rarity, who shows what he can do.
public sealed class CharacterPedestalView : Component
{
    /// Of a human. Giants are wide, too: they stand a little lower than he.
    const float AvatarScale = 3.2f, GiantHeight = .9f;
    const float Height = 844, NameRoom = 100, Edge = 30;

    [Inject] readonly IHeroesMemoryPool heroesMemoryPool = null!;

    CancellationTokenSource? loading;
    ICharacter? shown;
    Task performance = Task.CompletedTask;

    public required SpriteGraphic stand { get; init; }
    public required LoadCharacterAvatar characterAvatar { get; init; }

    /// On the lower edge of a scene; smaller where that is low.
    public static CharacterPedestalView Build(ISceneElement scene) => Build(scene, Height);

    /// The same below a name at the head of the scene, to which somebody would rise where that is low.
    public static CharacterPedestalView BuildBelowName(ISceneElement scene)
        => Build(scene.Child("Standing").Tall(720, top: NameRoom, bottom: Edge), Height - NameRoom);

    static CharacterPedestalView Build(ISceneElement scene, float height)
    {
        var statue = scene.Child("Statue").Bottom(720, height).Shrinks();
        return statue.Add(new CharacterPedestalView
        {
            stand = statue.Pedestal(Palette.Slate, width: 440).Bottom(440, 143, y: 133),
            characterAvatar = statue.Child("Feet").Bottom(0, 0, y: 195).Add(new LoadCharacterAvatar()),
        });
    }

    public void Show(ICharacter character)
    {
        if (character == shown && (characterAvatar.Character == character || loading is not null)) return;
        stand.Show(new Pedestal(Palette.Rarity(character.Rarity), IsFree: false));
        Load(shown = character).Forget();
    }

    /// So much more of the scene stays free below him, where he stands below a name.
    public void ReserveSpaceBelow(float room) => Object.Parent!.Tall(720, top: NameRoom, bottom: Edge + room);

    /// One at a time.
    public void PlayAbility(CharacterAbility ability)
    {
        if (performance.IsCompleted && characterAvatar.HeroAnimations is { } animations)
            (performance = animations.PlayAbility(DestroyToken, ability, shouldPlayFullscreenVfx: false)).Forget();
    }

    protected override void OnDisable()
    {
        loading?.Cancel();
        (loading, shown) = (null, null);
        characterAvatar.ClearCharacter();
    }

    /// Who turns quickly doesn't wait for all that he has passed.
    async Task Load(ICharacter character)
    {
        loading?.Cancel();
        using var mine = loading = new();
        try
        {
            await characterAvatar.LoadFromPool(mine.Token, heroesMemoryPool, character.BaseId,
                nameof(CharacterPedestalView), character, scale: AvatarScale, giantHeight: GiantHeight);
        }
        finally { if (loading == mine) loading = null; }
    }
}
