/*
 * Adapts a 3D TextMesh to the label interface that LocalizedLabelController works with. Initialize
 * settles the default size, style and scale from the mesh, then hands this object to the
 * controller, which can read the box and font and write text, font and scale back through the
 * explicit interface members. Changes to the box mark the controller dirty, and OnEnabled lets it
 * update. Sizes cross the interface in units of character size 1, so DefaultCharacterScale
 * converts in both directions.
 */
using Palvane.Utility;

namespace Palvane.Localization;

/// <summary>Shows a translated text in the 3D world, fitted into a box in the object's own units.</summary>
public class LocalizedTextMesh : Component, ILabel, ILocalizedLabel
{
    /// <summary>Value for "no style set": the text mesh keeps its own font style.</summary>
    public const FontStyle FontStyleNone = (FontStyle)(-1);

    [Copied] private float _maximumWidth;
    [Copied] private float _maximumHeight;
    [Copied] private LocalizedLabelController _labelController = new();
    private TextMesh? _textMesh;
    private Renderer? _renderer;
    private bool _isInitialized;

    /// <summary>Character size of the text before it is shrunk to fit. At 0 or less, the text mesh's own size is used.</summary>
    public float DefaultCharacterScale;

    /// <summary>Font size. At 1 or less, the text mesh's own size is used.</summary>
    public int DefaultFontSize;

    public FontStyle DefaultFontStyle = FontStyleNone;

    /// <summary>Raised when the text changes to another font.</summary>
    public event Action<ILocalizedLabel>? FontChanged;

    /// <summary>
    /// Looks the component up again while the cached reference is missing, so it can be read before
    /// Initialize.
    /// </summary>
    public TextMesh? TextMesh => _textMesh = _textMesh.OrNone() ?? Get<TextMesh>();

    public float MaxWidth
    {
        get => _maximumWidth;
        set
        {
            if (_maximumWidth == value)
                return;
            _maximumWidth = value;
            _labelController.MarkDirty();
        }
    }

    public float MaxHeight
    {
        get => _maximumHeight;
        set
        {
            if (_maximumHeight == value)
                return;
            _maximumHeight = value;
            _labelController.MarkDirty();
        }
    }

    public Font? Font
    {
        get => TextMesh?.Font;
        set
        {
            // Unlike the interface's Font setter, this one also records the value as the
            // controller's InitialFont, and it does not raise FontChanged.
            if (TextMesh is null || TextMesh.Font == value)
                return;
            ApplyFont(value);
            _labelController.InitialFont = value;
        }
    }

    public float LineSpacing => TextMesh?.LineSpacing ?? 1;

    /// <summary>
    /// Only a dynamic font with a size set on the mesh uses that size. Otherwise the font's OwnSize
    /// counts, and without a font the result is 0.
    /// </summary>
    public int FontSize =>
        TextMesh is { FontSize: not 0, Font.IsDynamic: true } mesh ? mesh.FontSize : Font?.OwnSize ?? 0;

    /// <summary>Always false, because right-to-left texts are recognised by their characters.</summary>
    public bool AlwaysApplyBiDi
    {
        get => false;
        set { }
    }

    LocalizedLabelController ILabel.Controller => _labelController;

    /// <summary>
    /// Converts the box width to character size 1. With a width of 5 and a default scale of 0.5 the
    /// text may be 10 wide; a fitting scale of 0.8 then gives a CharacterSize of 0.4. Initialize
    /// replaces a scale of 0 or less before the controller gets this label.
    /// </summary>
    float ILocalizedLabel.MaximumWidth => _maximumWidth / DefaultCharacterScale;

    float ILocalizedLabel.MaximumHeight => _maximumHeight / DefaultCharacterScale;

    bool ILocalizedLabel.Resize => true;

    bool ILocalizedLabel.IsActive => Running;

    bool ILocalizedLabel.SupportRichText => TextMesh is { RichText: true };

    FontStyle ILocalizedLabel.FontStyle => TextMesh?.FontStyle ?? FontStyle.Normal;

    EngineObject ILocalizedLabel.Context => Object;

    float ILocalizedLabel.FontPixelScale => 0.1f;

    Font? ILocalizedLabel.Font
    {
        get => Font;
        set
        {
            // Raised before the font is applied, so a handler that reads Font still sees the
            // previous one.
            if (Font != value)
                FontChanged?.Invoke(this);
            ApplyFont(value);
        }
    }

    void ILocalizedLabel.ApplyScale(float scale)
    {
        if (TextMesh is { } mesh)
            mesh.CharacterSize = DefaultCharacterScale * scale;
    }

    void ILocalizedLabel.SetText(string text)
    {
        if (TextMesh is { } mesh)
            mesh.Text = text;
    }

    void ILocalizedLabel.Updated() => UpdatedInternal();

    protected virtual void UpdatedInternal()
    {
    }

    protected override void OnEnabled()
    {
        // After a failed Initialize the flag stays false, so the next enable tries again.
        if (Initialize())
            _labelController.UpdateIfDirty();
    }

    public bool Initialize()
    {
        if (_isInitialized)
            return true;
        if (DefaultCharacterScale <= 0)
            DefaultCharacterScale = TextMesh is { CharacterSize: > 0 } sized ? sized.CharacterSize : 1;
        _renderer = Get<Renderer>();
        if (TextMesh is not { } mesh)
        {
            EngineLog.Error("TextMesh is missing on LocalizedTextMesh!", this);
            return false;
        }
        if (DefaultFontSize <= 1)
            DefaultFontSize = mesh.FontSize;
        if (DefaultFontStyle == FontStyleNone)
            DefaultFontStyle = mesh.FontStyle;
        var isDynamic = mesh.Font is { IsDynamic: true };
        // Size and style are set only for a dynamic font; any other font gets size 0 and the
        // normal style.
        mesh.FontSize = isDynamic ? DefaultFontSize : 0;
        // A default of Normal gives way to a style set on the mesh, so Normal with a bold mesh
        // becomes Bold. This has to be read before the next assignment overwrites the mesh's
        // style.
        if (DefaultFontStyle == FontStyle.Normal && mesh.FontStyle != FontStyle.Normal)
            DefaultFontStyle = mesh.FontStyle;
        mesh.FontStyle = isDynamic ? DefaultFontStyle : FontStyle.Normal;
        // Comes after the defaults, because the interface members that the controller can read
        // depend on them.
        _labelController.Initialize(this);
        return _isInitialized = true;
    }

    protected override void OnDestroyed()
    {
        // If Initialize never succeeded, the controller was not initialized and there is nothing
        // to undo.
        if (!_isInitialized)
            return;
        _labelController.Deinitialize();
        _isInitialized = false;
    }

    private void ApplyFont(Font? font)
    {
        if (TextMesh is not { } mesh)
            return;
        // Clears size and style before the font changes, so that a font that is not dynamic is
        // left with neither. The dynamic case below restores the defaults.
        mesh.FontSize = 0;
        mesh.FontStyle = FontStyle.Normal;
        mesh.Font = font;
        if (font is { IsDynamic: true })
        {
            mesh.FontSize = DefaultFontSize;
            mesh.FontStyle = DefaultFontStyle == FontStyleNone ? FontStyle.Normal : DefaultFontStyle;
        }
        // The renderer has to draw with the material of the new font, because the glyphs come from
        // that font's texture.
        _renderer.OrNone()?.SharedMaterial = font?.Material;
    }
}
