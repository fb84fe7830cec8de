namespace Palvane.Localization;

/// <summary>The older name of <see cref="LocalizationConfigNode"/>.</summary>
public class LocaleConfigNode : LocalizationConfigNode;
