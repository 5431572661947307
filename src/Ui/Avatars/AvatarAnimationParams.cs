using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Audio;
using Engine.Drawing;
using Game.Art;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Widgets.Colors;

namespace Game.Avatars;

/// The avatar of a character, used in battles and on all screens. Its feet are at the origin of its object.
public sealed class AvatarAnimationParams : Component
{
    /// The height of a human's avatar in units of the user interface, at a scale of 1. Other characters are larger or smaller.
    public const float HumanHeight = 115;

    /// Raised at the decisive moment of an animation: when the avatar's attack hits its target, or when the avatar itself is hit.
    public event Action? OnAttackKeyFrame;

    public required CharacterFigureTemplate Template { get; init; }
    public required Actor Actor { get; init; }
    public required Canvas SortingGroup { get; init; }
    public required RenderChilderenColor Colors { get; init; }
    public required LookAtDirections Facing { get; init; }

    /// The lower part of a ghost, which is shown instead of the character's legs.
    public required SceneObject GhostTail { get; init; }

    public Animator Animator => field ??= Actor.Object.Get<Animator>()!;
    public HeroAnimations Animations => field ??= Object.Get<HeroAnimations>()!;
    public ICharacter? Character { get; private set; }
    public CharacterBaseData BaseData => Template.BaseData;
    public int CharacterId => Template.BaseId;

    public float Height => Template.Size * HumanHeight;
    public Vector2 VisualCenter => this.ToWorld(new(0, Height / 2));
    public Sound HeroDiedSound => Template.DiedSound;

    public void AttackKeyFrameEvent() => OnAttackKeyFrame?.Invoke();

    public void InitAfterSpawn(ICharacter? character)
    {
        Character = character;
        ActivateGhostTrail(false);
    }

    /// Resets all animations and starts the idle animation at a random position, so that several avatars don't move in sync.
    public void ResetSpine()
    {
        Animator.Restart();
        Animator.Speed = 1;
        Actor.Aim = 0;
        Animator.Play(Animator.Current!, Random.Shared.NextSingle() * Template.Body.Idle.Length);
    }

    public void ShowHeadOnly()
    {
        if (Template.HasHead) Actor.HidesBone = static bone => bone is not ("head" or "jaw");
    }

    public bool ShouldShowGhostTrail(bool isDead) => Template.HasGhostTail && GhostTail.ActiveSelf != isDead;

    public void ActivateGhostTrail(bool isDead)
    {
        GhostTail.SetActive(isDead);
        Actor.HidesBone = isDead ? static bone => bone.StartsWith("leg", StringComparison.Ordinal) : null;
    }

    /// Removes the avatar from a parent that is being destroyed, so that it isn't destroyed as well: it may already be back in the pool of avatars, which
    /// will use it again.
    protected override void OnDestroy() => Object.Detach();
}
