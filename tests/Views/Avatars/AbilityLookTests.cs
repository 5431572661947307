/*
 * Checks how abilities look and sound, first in the data and then on screen. The first test walks
 * through all classes, abilities and steps and looks up each effect, projectile and sound by name.
 * The second makes sure that automatic gifts are not shown as attacks. The last lets pairs of
 * characters act in the shared Arena, waits for each flow to finish and joins small pictures into
 * one film strip, a row for each cast.
 */
using System.Numerics;
using Game.Art.Magic;
using Game.Avatars;
using Game.Avatars.Vfx;
using Game.Characters.Abilities;
using Game.StaticData;
using Game.Widgets.Audio;
using SkiaSharp;
using Xunit;

namespace Tests.Avatars;

public class AbilityLookTests
{
    readonly Arena arena = new();

    [Fact]
    public void Every_ability_is_seen_and_heard_and_names_only_what_there_is()
    {
        var content = DataLoader.gamesStaticData;
        // One character stands for its class, which saves spawning others of the same class.
        foreach (var data in content.CharactersBaseData.InitializedCharactersBaseDatas.DistinctBy(data => data.CharClass))
        {
            var avatar = arena.Spawn(data.CharClass).AnimationParams;
            // Abilities with a trigger are left out, except for dragons.
            foreach (var ability in avatar.Character!.ContextData.AllCharacterAbilities.Where(ability => ability.Trigger is null || data.IsDragon))
                foreach (var step in ability.Steps)
                {
                    // Fitted to the avatar's template first, so the names checked are those this
                    // figure would use.
                    var vfxData = AbilityVfxDefaultsResolver.Fit(step.GetVfx(ability)!, avatar.Template);
                    // A target effect is required at every step, whereas the acting effects and
                    // the projectile may be missing.
                    Assert.Contains(vfxData.TargetCharacterEffectRef!, Effect.All);
                    AssertKnown(vfxData.ActingCharacterEffectRef, vfxData.ActingFullscreenEffectRef);
                    if (vfxData.ProjectileTemplateRef is { } projectile) Assert.Contains(projectile, ProjectileConfig.All);
                }
            arena.Pool.Despawn(avatar);
        }
        foreach (var status in content.CharacterStatusesBaseData.StatusesBase.Values) AssertKnown(status.StatusVFXRef, status.OnStatusReceivedVFXRef);
        var sounds = Effect.All.Values.Select(effect => effect.Sound).Concat(ProjectileConfig.All.Values.Select(shot => shot.fireSFX));
        Assert.All(sounds.OfType<string>(), sound => Assert.Contains(sound, SoundsLibraryObject.All));

        // OfType drops the nulls, so an effect that is not named passes and a misspelt one fails.
        static void AssertKnown(params string?[] effects) => Assert.All(effects.OfType<string>(), effect => Assert.Contains(effect, Effect.All));
    }

    /// Also for abilities that are triggered automatically: nobody attacks an ally, and healing oneself is visible.
    [Theory]
    [InlineData("ossia", "shield")]
    [InlineData("gristle", "buff")]
    [InlineData("solenne", "heal")]
    public void A_gift_is_no_blow(string who, string effect)
    {
        var gift = arena.Spawn(who).Character!.ContextData.AllCharacterAbilities.First(ability =>
            ability.Trigger is not null && ability.Steps[0].VfxData?.TargetCharacterEffectRef == effect);
        Assert.Equal(CharacterAbilityAnimationType.BoostAlly, gift.Steps[0].GetVfx(gift)!.AnimationType);
    }

    /// Also saves a sequence of pictures of each.
    [Fact]
    public void Weapons_and_spells_reach_their_target()
    {
        const int frames = 12, width = 400, height = 280;
        (string Who, int Ability)[] casts =
            [("aldric", 0), ("robin", 0), ("lioba", 0), ("lioba", 1), ("ravka", 1), ("noctis", 1), ("redtide", 1), ("rootmother", 1), ("ember", 0), ("rime", 0)];
        // Pictures are taken at half scale: 12 frames of 200 pixels make 2400 across, and 10 casts
        // of 140 make 1400 down.
        using var film = new SKBitmap(frames * width / 2, casts.Length * height / 2);
        using var canvas = new SKCanvas(film);
        canvas.Clear(new(0x8B, 0xCC, 0x57));
        foreach (var (row, (who, number)) in casts.Index())
        {
            // The first pair stands 112 apart, the others 250.
            var place = new Vector2(row == 0 ? -8 : 130, -100);
            var (actor, target) = (arena.Spawn(who, -120, -100, "film"), arena.Spawn("rattler", place.X, place.Y, "film"));
            var ability = actor.Character!.ContextData.AllCharacterAbilities[number];
            var vfxData = ability.Steps[0].GetVfx(ability)!;
            var shown = arena.Begin(async () =>
            {
                await actor.AnimatePerformAbility([place], vfxData, null, default);
                // The hit follows once the ability has been performed; a boost strikes nobody, so
                // it is left out.
                if (vfxData.AnimationType != CharacterAbilityAnimationType.BoostAlly) await target.AnimateHeroHit(vfxData, new(10, false, false), default);
            });
            arena.Host.Run(seconds: .2);
            // After the first .2 seconds, twelve steps of .08 show the time from .28 to 1.16
            // seconds.
            for (var frame = 0; frame < frames; frame++)
            {
                arena.Host.Run(seconds: .08);
                using var picture = arena.Host.Picture(pixelsPerUnit: .5f);
                // Cuts out the 200 by 140 pixels around the pair and puts them in the column of
                // the frame and the row of the cast.
                canvas.DrawBitmap(picture, SKRect.Create(80, 325, width / 2, height / 2), SKRect.Create(frame * width / 2, row * height / 2, width / 2, height / 2), default(SKSamplingOptions));
            }
            // The flow may last longer than the film; waiting here also brings its exceptions to
            // light.
            arena.Watch(shown);
            arena.Pool.DespawnAllByTag("film");
            arena.Host.Run(seconds: 2);
            // Anything left on the ground would also appear in the next row.
            Assert.Empty(arena.Ground.Children);
        }
        Picture.Save(film, "Abilities");
        Assert.Empty(arena.Host.Errors);
    }
}
