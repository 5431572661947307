namespace Game.Stickers;

/// The player wants to see the album of the season.
public readonly record struct ShowStickerAlbumSignal;
