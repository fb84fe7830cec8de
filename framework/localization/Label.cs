/*
 * Connects a UI text component to its LocalizedLabelController. The label tells the controller its
 * rectangle, font and unscaled font size through ILocalizedLabel, and the controller's results
 * come back through the explicit SetText and ApplyScale, which write to the base class. Public
 * text setters therefore go to the controller and don't touch the base text themselves. OnEnabled
 * initializes the label once and then lets the controller update; later changes of size or layout
 * only mark the controller dirty.
 */
using System.Globalization;
using Palvane.Utility;

namespace Palvane.Localization;

/// <summary>Shows a translated text and wraps and shrinks it to fit its rectangle.</summary>
public class Label : UiText, ILabel, ILocalizedLabel, IContentContainer<string>, IContentContainer<int>, IContentContainer<float>
{
    [Copied] private LocalizedLabelController _labelController = new();
    /// <summary>
    /// Kept apart from FontSize, which ApplyScale overwrites. Scaling from this value keeps
    /// repeated fits from shrinking the text further each time.
    /// </summary>
    [Copied] private int _defaultFontSize;
    /// <summary>
    /// Size of the rectangle when it was last captured. It stays zero if the transform isn't a
    /// RectTransform.
    /// </summary>
    private Vector2 _size;
    private bool _isInitialized;

    /// <summary>Shrinks and wraps the text to fit the rectangle, and reports its preferred size to layouts.</summary>
    public bool FitToTransform = true;

    public Label()
    {
        RichText = false;
        TakesPointer = false;
    }

    /// <summary>Raised when the label changes to another font.</summary>
    public event Action<ILocalizedLabel>? FontChanged;

    /// <summary>
    /// Font size of the text before it is shrunk to fit. If it is 0 when the label is first enabled, it is taken from
    /// <see cref="UiText.FontSize"/>.
    /// </summary>
    public int DefaultFontSize
    {
        get => _defaultFontSize;
        set
        {
            if (_defaultFontSize == value)
                return;
            _defaultFontSize = value;
            _labelController.MarkDirty();
        }
    }

    /// <summary>The displayed text. Setting it shows the text as it is, without translation.</summary>
    public override string Text
    {
        get => base.Text;
        set => _labelController.SetNonLocalizedText(value);
    }

    /// <summary>
    /// Setting the font here also makes it the controller's InitialFont. The explicit
    /// ILocalizedLabel.Font below changes the shown font but leaves InitialFont alone.
    /// </summary>
    public override Font? Font
    {
        get => base.Font;
        set
        {
            if (base.Font == value)
                return;
            base.Font = value;
            _labelController.InitialFont = value;
        }
    }

    /// <summary>
    /// Restore comes last, so that the new unscaled size and the base style are both in place when
    /// the controller acts on them.
    /// </summary>
    public override void SetStyle(TextStyle style)
    {
        _defaultFontSize = style.Size;
        base.SetStyle(style);
        _labelController.Restore();
    }

    public bool AlwaysApplyBiDi
    {
        get => _labelController.AlwaysApplyBiDi;
        set => _labelController.AlwaysApplyBiDi = value;
    }

    /// <summary>Maximum number of lines after wrapping, or 0 for no limit.</summary>
    public int MaxWrapLines
    {
        get => _labelController.MaxWrapLines;
        set => _labelController.MaxWrapLines = value;
    }

    /// <summary>
    /// Takes the larger of the controller's and the base class's width, so layouts aren't told less
    /// than either of them needs.
    /// </summary>
    public override float PreferredWidth =>
        FitToTransform ? Math.Max(_labelController.PreferredWidth, base.PreferredWidth) : base.PreferredWidth;

    public override float PreferredHeight =>
        FitToTransform ? Math.Max(_labelController.PreferredHeight, base.PreferredHeight) : base.PreferredHeight;

    string IContentContainer<string>.Content
    {
        get => Text;
        set => _labelController.SetNonLocalizedText(value);
    }

    /// <summary>
    /// Writes and reads with the invariant culture, so a number survives the round trip on any
    /// system. Text that isn't a whole number, such as "1.5", reads as 0.
    /// </summary>
    int IContentContainer<int>.Content
    {
        get => int.TryParse(Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;
        set => _labelController.SetNonLocalizedText(value.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Reading accepts group separators, and the invariant culture uses the comma as one, so "1,5"
    /// reads as 15. Text that can't be parsed reads as 0.
    /// </summary>
    float IContentContainer<float>.Content
    {
        get => float.TryParse(Text, NumberStyles.Any, CultureInfo.InvariantCulture, out var value) ? value : 0;
        set => _labelController.SetNonLocalizedText(value.ToString(CultureInfo.InvariantCulture));
    }

    LocalizedLabelController ILabel.Controller => _labelController;

    float ILocalizedLabel.MaximumWidth => _size.X;

    float ILocalizedLabel.MaximumHeight => _size.Y;

    int ILocalizedLabel.FontSize => _defaultFontSize;

    bool ILocalizedLabel.Resize => FitToTransform;

    bool ILocalizedLabel.IsActive => Running;

    bool ILocalizedLabel.SupportRichText => RichText;

    EngineObject ILocalizedLabel.Context => Object;

    float ILocalizedLabel.FontPixelScale => 1;

    Font? ILocalizedLabel.Font
    {
        get => base.Font;
        set
        {
            // Handlers run before the new font is stored, so they still read the old one from the
            // label.
            if (base.Font != value)
                FontChanged?.Invoke(this);
            base.Font = value;
        }
    }

    /// <summary>
    /// The cast drops the fraction: a default size of 15 at scale 0.5 gives 7.
    /// </summary>
    void ILocalizedLabel.ApplyScale(float scale) => FontSize = (int)(_defaultFontSize * scale);

    void ILocalizedLabel.SetText(string text) => base.Text = text;

    void ILocalizedLabel.Updated() => UpdatedInternal();

    protected virtual void UpdatedInternal()
    {
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Initialize();
        // Must follow Initialize, which hands this label to the controller.
        _labelController.UpdateIfDirty();
    }

    /// <summary>
    /// Does its work once and returns at once on later calls, until OnDestroyed clears the flag. A
    /// missing font is logged but doesn't stop the initialization.
    /// </summary>
    public bool Initialize()
    {
        if (_isInitialized)
            return true;
        if (base.Font == null)
            Log.ErrorFormat(this, "Font is missing on label \"{0}\"! Please set default font in the inspector.", Name);
        if (_defaultFontSize == 0)
            _defaultFontSize = FontSize;
        CaptureSize();
        // The controller does the fitting, so the base class's own limits on overflow and its
        // best-fit sizing are switched off to keep them from interfering.
        if (FitToTransform)
        {
            HorizontalOverflow = HorizontalOverflow.Overflow;
            VerticalOverflow = VerticalOverflow.Overflow;
            BestFit = false;
        }
        _labelController.Initialize(this);
        return _isInitialized = true;
    }

    protected override void RectSizeChanged()
    {
        base.RectSizeChanged();
        if (base.Font == null)
            return;
        // The size is stored first, because the controller reads it through MaximumWidth and
        // MaximumHeight.
        CaptureSize();
        _labelController.MarkDirty();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // A label that was never enabled has no initialized controller to release.
        if (!_isInitialized)
            return;
        _labelController.Deinitialize();
        _isInitialized = false;
    }

    protected override void HorizontalLayoutInput()
    {
        base.HorizontalLayoutInput();
        LayoutAsks();
    }

    protected override void VerticalLayoutInput()
    {
        base.VerticalLayoutInput();
        LayoutAsks();
    }

    /// <summary>
    /// Shared by both layout passes. Requests that arrive before Initialize are ignored, since the
    /// controller has no label yet.
    /// </summary>
    private void LayoutAsks()
    {
        if (FitToTransform && _isInitialized)
            _labelController.MarkDirty();
    }

    private void CaptureSize()
    {
        if (Transform is RectTransform rect)
            _size = rect.Size;
    }
}
