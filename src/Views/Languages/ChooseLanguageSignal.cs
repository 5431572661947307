namespace Game.Languages;

/// Requests the dialog for selecting the language.
public readonly record struct ChooseLanguageSignal;
