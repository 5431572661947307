/*
 * Plays the opening of sticker packs as one asynchronous sequence, started each time the screen is
 * enabled. Play shows the first pack while the server's answer is still awaited, then PlayPack
 * tears each pack, lets its cards fly out, turns them in order of their stars and waits until they
 * are collected. Taps reach the sequence through `tap`, which is replaced for each wait. A tap
 * that nobody awaits raises `packSpeed` instead, which Tween reads in each frame. Cancelling the
 * token ends whichever wait is running.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Particles;
using Game.Art;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Sounds;
using Game.Stickers.Opening;

namespace Game.Stickers;

/// The part of the screen for opening sticker packs that contains the animation.
partial class StickerPackReveal
{
    async Task Play(CancellationToken token)
    {
        if (reveal is not { } shown)                              // interrupted by a battle; the stickers are already in the album
        {
            // Lets a frame pass first, so the screen isn't closed while it is still being enabled.
            await Loop.Next(token);
            Close();
            return;
        }
        try
        {
            ShowClosedPack(shown.FirstPack);
            packsLeft.SetActive(false);
            // Starts listening before the server has answered, so an early tap isn't lost:
            // `tapped` is then already complete when the loop awaits it.
            var tapped = WaitForTap(token);
            var result = await AwaitOpening(shown.Opening, token);
            if (!result.IsSuccess) return;
            var counter = new StickerRevealCounter(shown.Album, albums.GetSave(shown.Album.AlbumId), result.Packs);
            foreach (var (index, opened) in result.Packs.Index())
            {
                // The first pack is already on show and has its tap awaited, so only later ones
                // are set up here.
                if (index > 0)
                {
                    ShowClosedPack(opened.Rarity);
                    tapped = WaitForTap(token);
                }
                if (packsLeft.SetActiveState(result.Packs.Count > 1)) packsLeftText.Text = $"{index + 1}/{result.Packs.Count}";
                // Keeps the closed pack visible for a moment even if the tap has already come.
                await Wait(.3f, token);
                await tapped;
                await PlayPack(opened, shown.Album, counter, token);
            }
        }
        finally { if (!token.IsCancellationRequested) Close(); }
    }

    /// A click opens the sticker pack, speeds up the animation, or collects the revealed stickers.
    void HandleTap()
    {
        // The higher speed lasts until ShowClosedPack or PlayPack sets it back to 1, so it doesn't
        // carry over to the next pack.
        if (tap is not { Task.IsCompleted: false } awaited) packSpeed = FastSpeed;
        else awaited.TrySetResult();
    }

    /// <summary>
    /// The new source is in place as soon as this is called, not when the task is awaited. It
    /// replaces the one before, so only one wait at a time can be answered.
    /// </summary>
    Task WaitForTap(CancellationToken token) => (tap = new()).Task.WaitAsync(token);

    async Task<StickerPackOpenResult> AwaitOpening(Task<StickerPackOpenResult> opening, CancellationToken token)
    {
        waiting.SetActive(!opening.IsCompleted);
        tapHint.SetActive(opening.IsCompleted);
        // Cancelling gives up the waiting only; the opening itself runs on, and its caller can
        // still await it.
        try { return await opening.WaitAsync(token); }
        finally
        {
            waiting.SetActive(false);
            tapHint.SetActive(true);
        }
    }

    void ShowClosedPack(ObjectRarity rarity)
    {
        packSpeed = 1;
        stage.Clear();
        collectButton.Object.SetActive(false);
        tapHint.SetActive(true);
        glow.SetActive(false);
        titlePlace.Clear().BigTitle(PlayerReward.PlayerStickerPackReward(reveal!.Album.AlbumId, rarity).DisplayName, size: 82).Fill();
        pack.ShowIcon(IconOf(rarity));
        pack.Object.SetActive(false);                             // restarts the pack's animation
        pack.Object.SetActive(true);
        audio.PlayChestAppearSfx();
    }

    string IconOf(ObjectRarity rarity) => reveal!.Album.GetPack(rarity)?.Icon ?? "sticker-card";

    async Task PlayPack(OpenedStickerPack opened, StickerAlbumConfigObject album, StickerRevealCounter counter, CancellationToken token)
    {
        packSpeed = 1;
        tapHint.SetActive(false);
        glow.SetActive(true);
        var icon = IconOf(opened.Rarity);
        pack.Show(new TornPackPicture(icon, IsStrip: false));
        Sound(nameof(Effects.PackTears));

        var cards = DealCards(opened, album, counter);
        var strip = stage.Paint(new TornPackPicture(icon, IsStrip: true)).Center(PackSize, PackSize);
        strip.WorldPosition = pack.GetCenterWorldPoint();
        // Pack and strip have different parents, so the ratio of their world scales makes them
        // equally large: 1.2 for the pack and .8 for the stage give 1.5.
        strip.Object.Scale = new(pack.Object.World.M11 / stage.World.M11);
        // Tearing and flying overlap. The cards start .09 seconds apart, at .15, .24, .33 and so
        // on, and turning waits until the last has landed.
        await Task.WhenAll([Tear(strip.Object, token), .. cards.Select((card, index) => Fly(card, .15f + .09f * index, token))]);
        strip.Object.Destroy();

        // The cards are sorted by stars, so the last one has the highest number and the first with
        // that number counts as best. With 2, 4 and 4 stars it is the middle card.
        var best = cards.Count == 0 ? null : cards.First(card => card.Sticker.Stars == cards[^1].Sticker.Stars);
        foreach (var card in cards) await Turn(card, isBest: card == best && card.Sticker.Stars >= GreatStars, token);
        collectButton.Object.SetActive(true);
        await WaitForTap(token);
        collectButton.Object.SetActive(false);
    }

    /// Creates the cards face down, ordered by their number of stars.
    List<Card> DealCards(OpenedStickerPack opened, StickerAlbumConfigObject album, StickerRevealCounter counter)
    {
        // Stickers the album doesn't know are left out, so there can be fewer cards than grants,
        // or none.
        var known = opened.Stickers.Select(grant => (Grant: grant, Sticker: album.TryGetSticker(grant.StickerId, out var sticker, out _) ? sticker : null))
            .Where(each => each.Sticker is not null).OrderBy(each => each.Sticker!.Stars).ToList();
        return [.. known.Select((each, index) =>
        {
            // Counts in the order in which the cards will be turned, not in that of the grants.
            var (count, fillsSet) = counter.Add(each.Grant);
            var card = stage.StickerCard(each.Sticker!, count, CardWidth);
            var back = card.Paint(new StickerBack()).Fill();
            // Scale zero hides the card until its flight begins.
            card.Scale = default;
            return new Card(card, back.Object, each.Sticker!, each.Grant, fillsSet, PlaceOf(index, known.Count));
        })];
    }

    /// The position of a sticker's card after a pack was opened. The cards are arranged in rows of three, or four cards in two rows. Incomplete rows are
    /// centred.
    static Vector2 PlaceOf(int index, int count)
    {
        const float rowGap = 44, columnGap = 26;
        // Five cards make 3 columns and, rounded up, 2 rows. The second row holds 2 cards, so
        // `column - (inRow - 1) / 2f` gives -.5 and .5, which is 113 to either side of the centre.
        var columns = count == 4 ? 2 : Math.Min(count, 3);
        var rows = (count + columns - 1) / columns;
        var (row, column) = (index / columns, index % columns);
        var inRow = Math.Min(columns, count - columns * row);
        return new((CardWidth + columnGap) * (column - (inRow - 1) / 2f), (CardHeight + rowGap) * ((rows - 1) / 2f - row));
    }

    Task Tear(SceneObject strip, CancellationToken token)
    {
        var (start, group) = (strip.Position, strip.Add(new Group()));
        return Tween(.5f, share =>
        {
            strip.Position = start + new Vector2(150 * share, 240 * OutCubic(share));
            strip.Rotation = -40 * share;
            group.Alpha = 1 - share * share * share;
        }, token);
    }

    async Task Fly(Card card, float delay, CancellationToken token)
    {
        var (from, spin) = (stage.ToLocal(pack.GetCenterWorldPoint()), 50 * ParticleRandom.Next() - 25);
        card.Object.Position = from;
        await Wait(delay, token);
        Sound(nameof(Effects.CardFlies));
        await Tween(.4f, share =>
        {
            var distance = OutCubic(share);
            // The sine adds an arc that is 90 high halfway and zero at both ends, so the card
            // lands exactly on its place.
            card.Object.Position = Vector2.Lerp(from, card.Place, distance) + new Vector2(0, 90 * MathF.Sin(MathF.PI * share));
            // OutBack exceeds 1 on its way, and the clamp keeps the card from growing beyond full
            // size.
            card.Object.Scale = new(.2f + .8f * Math.Clamp(OutBack(share), 0, 1));
            card.Object.Rotation = (1 - distance) * spin;
        }, token);
    }

    async Task Turn(Card card, bool isBest, CancellationToken token)
    {
        var (o, stars) = (card.Object, card.Sticker.Stars);
        if (stars >= GreatStars)
        {
            // Only the best card waits for its light. For others the light brightens during the
            // turn, which works because BuildUp leaves the scale alone unless `swells` is set.
            var light = BuildUp(card, swells: isBest, token);
            if (isBest) await light;
        }
        var half = isBest ? .2f : .12f;
        await Tween(half, share => o.Scale = new(1 - share, 1), token);
        // The card is at zero width here, so the change from back to front can't be seen.
        card.Back.SetActive(false);
        Sound($"CardTurns{stars}");
        if (isBest) audio.PlayRewardRevealSfx(isPremiumReward: true);
        await Tween(half, share => o.Scale = new(share, 1), token);
        await Tween(.16f, share => o.Scale = new(1 + .12f * MathF.Sin(MathF.PI * share)), token);

        // One stamp at most: completing a set outranks a new sticker, which outranks star dust.
        var stamp = card.FillsSet ? o.CardStamp("Stickers.SetCompleteStamp", Palette.Red)
            : card.Grant.IsNew ? o.CardStamp("Stickers.NewBadge", Palette.Red)
            : card.Grant.StarDust > 0 ? o.DustStamp(card.Grant.StarDust)
            : null;
        if (card.FillsSet && !isBest) audio.PlayRewardRevealSfx(isPremiumReward: true);       // the best card has already played its sound
        else if (stamp is not null) Sound(nameof(Effects.Stamp));
        await Wait(card.FillsSet ? .7f : isBest ? .35f : .12f, token);
    }

    /// Shows a light behind a sticker's card, in the colour of its rarity. With `swells`, the card also grows.
    Task BuildUp(Card card, bool swells, CancellationToken token)
    {
        var rgbColor = Palette.Rarity(card.Sticker.Rarity);
        var size = CardHeight * 1.8f;
        var light = stage.Child("Light").Center(size, size, card.Place.X, card.Place.Y);
        light.Paint(new Glow(rgbColor.Light(.3), 1)).Fill();
        light.Paint(new LightRays(rgbColor.Light(.7))).Fill().Spins(seconds: 9);
        var group = light.Add(new Group { Alpha = 0 });
        light.Index = 0;
        // Moves the card in front of its neighbours, which it may overlap while it grows.
        card.Object.Index = stage.Children.Count;
        return Tween(.55f, share =>
        {
            group.Alpha = .9f * share;
            if (swells) card.Object.Scale = new(1 + .12f * share + .03f * share * MathF.Sin(8 * MathF.PI * share));
        }, token);
    }

    /// An animation whose speed can be changed by a click. `step` is called in each frame with the progress from 0 to 1.
    async Task Tween(float seconds, Action<float> step, CancellationToken token)
    {
        // Speed is read in each frame, so a tap also shortens a step that is already running: .3
        // seconds take .05 at speed 6.
        for (var time = 0f; time < seconds; time += Loop.UnscaledDelta * packSpeed)
        {
            step(time / seconds);
            await Loop.Next(token);
        }
        // The loop ends before the progress reaches 1, so this call sets the exact final state.
        step(1);
    }

    Task Wait(float seconds, CancellationToken token) => Tween(seconds, _ => { }, token);

    void Sound(string name) => audio.PlayEffect(new(name));

    static float OutCubic(float x) => 1 - (1 - x) * (1 - x) * (1 - x);
    /// <summary>
    /// Runs from 0 to 1 but overshoots in between, for example to about 1.09 at .5.
    /// </summary>
    static float OutBack(float x) => 1 + 2.70158f * MathF.Pow(x - 1, 3) + 1.70158f * (x - 1) * (x - 1);

    sealed record Card(SceneObject Object, SceneObject Back, StickerData Sticker, StickerGrant Grant, bool FillsSet, Vector2 Place);
}
