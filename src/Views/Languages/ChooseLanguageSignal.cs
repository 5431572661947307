namespace Game.Languages;

/// Requests the language selection.
public readonly record struct ChooseLanguageSignal;
