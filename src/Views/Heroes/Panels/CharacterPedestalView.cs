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

/// A large character on a pedestal in the colour of its rarity, which can demonstrate its abilities.
public sealed class CharacterPedestalView : Component
{
    /// The scale of human characters on the pedestal of screens that show a single character, and the factor by which the height of large characters is
    /// reduced.
    const float AvatarScale = 3.2f, GiantHeight = .9f;
    const float Height = 844, NameRoom = 100, Edge = 30;

    [Inject] readonly IHeroesMemoryPool heroesMemoryPool = null!;

    CancellationTokenSource? loading;
    ICharacter? shown;
    Task performance = Task.CompletedTask;

    public required SpriteGraphic pedestal { get; init; }
    public required LoadCharacterAvatar characterAvatar { get; init; }

    /// Creates the view of a character on a pedestal, at the lower edge of a screen or of a part of it. Scaled down if there is too little height.
    public static CharacterPedestalView Build(ISceneElement scene) => Build(scene, Height);

    /// Creates the view of a character on a pedestal, with free space above it for the character's name.
    public static CharacterPedestalView BuildBelowName(ISceneElement scene)
        => Build(scene.Child("Standing").FullHeight(720, top: NameRoom, bottom: Edge), Height - NameRoom);

    static CharacterPedestalView Build(ISceneElement scene, float height)
    {
        var statue = scene.Child("Statue").Bottom(720, height).Shrinks();
        return statue.Add(new CharacterPedestalView
        {
            pedestal = statue.Pedestal(Palette.Slate, width: 440).Bottom(440, 143, y: 133),
            characterAvatar = statue.Child("Feet").Bottom(0, 0, y: 195).Add(new LoadCharacterAvatar()),
        });
    }

    public void Show(ICharacter character)
    {
        if (character == shown && (characterAvatar.Character == character || loading is not null)) return;
        pedestal.Show(new Pedestal(Palette.Rarity(character.Rarity), IsFree: false));
        Load(shown = character).Forget();
    }

    /// Keeps additional space free below the character. Only for views created by BuildBelowName.
    public void ReserveSpaceBelow(float room) => Object.Parent!.FullHeight(720, top: NameRoom, bottom: Edge + room);

    /// Plays an ability's animation with the displayed character. Ignored while another one is playing.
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

    /// Loads a character's animated figure and cancels the previous loading, so that the player can quickly switch between characters.
    async Task Load(ICharacter character)
    {
        loading?.Cancel();
        using var cancellationSource = loading = new();
        try
        {
            await characterAvatar.LoadFromPool(cancellationSource.Token, heroesMemoryPool, character.BaseId,
                nameof(CharacterPedestalView), character, scale: AvatarScale, giantHeight: GiantHeight);
        }
        finally { if (loading == cancellationSource) loading = null; }
    }
}
