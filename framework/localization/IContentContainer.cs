namespace Palvane.Localization;

/// <summary>Shows one value.</summary>
public interface IContentContainer<T>
{
    T Content { get; set; }
}
