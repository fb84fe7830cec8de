namespace Palvane.Facebook;

/// <summary>An app event that waits for the SDK.</summary>
public readonly record struct FbEvent(string EventName, IReadOnlyDictionary<string, object?>? Parameters = null, float? EventValue = null);
