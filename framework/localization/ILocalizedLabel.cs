namespace Palvane.Localization;

/// <summary>What a label's controller needs from the component that shows the text.</summary>
public interface ILocalizedLabel
{
    event Action<ILocalizedLabel>? FontChanged;

    float MaximumWidth { get; }

    float MaximumHeight { get; }

    float LineSpacing { get; }

    int FontSize { get; }

    /// <summary>Whether the text is shrunk and wrapped to fit its box.</summary>
    bool Resize { get; }

    bool IsActive { get; }

    bool SupportRichText { get; }

    bool AlwaysApplyBiDi { get; set; }

    Font? Font { get; set; }

    FontStyle FontStyle { get; }

    /// <summary>The object that log messages name as their source.</summary>
    EngineObject Context { get; }

    /// <summary>Size of a pixel of the font, in the unit of <see cref="MaximumWidth"/>.</summary>
    float FontPixelScale { get; }

    void ApplyScale(float scale);

    void SetText(string text);

    void Updated();
}
