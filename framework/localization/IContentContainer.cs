namespace Palvane.Localization;

/// <summary>A component that shows one value.</summary>
public interface IContentContainer<T>
{
    T Content { get; set; }
}
