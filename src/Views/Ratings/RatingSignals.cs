using Game.Characters;

namespace Game.Ratings;

public readonly record struct ShowCharacterRatingsScreenSignal(CharacterRatingsScreenView.State state);

/// Asks for a rating of the hero from 1 to 5 stars. featureName is the name of the part of the game for which he is rated, such as the arena. existingRating
/// is 0 if there is none. The callback receives the new rating.
public sealed record ShowHeroRatingsDialogSignal(ICharacter character, string featureName, int existingRating, Action<int>? callback);
