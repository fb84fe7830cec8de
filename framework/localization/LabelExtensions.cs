/*
 * Gives labels short members that forward to their controller and keep no state of their own.
 * SetText passes a translation key, SetTextDirectly passes literal text, and SetParameters passes
 * placeholder values without either. Checks and updates are left to the controller.
 */
using Palvane.Utility;

namespace Palvane.Localization;

/// <summary>Helpers for setting the texts of labels.</summary>
public static class LabelExtensions
{
    /// <summary>
    /// These members also work on a variable of type Label without a cast, although Label
    /// implements Controller explicitly.
    /// </summary>
    extension(ILabel label)
    {
        public WrapMode Wrapping
        {
            get => label.Controller.WrapMode;
            set => label.Controller.WrapMode = value;
        }

        public bool UseNonLocalizedTextInput
        {
            get => label.Controller.UseNonLocalizedTextInput;
            set => label.Controller.UseNonLocalizedTextInput = value;
        }

        // Shares its value with LocaleKey: both read and write the same controller property, so
        // setting one changes the other.
        public string LocalizedStringKey
        {
            get => label.Controller.LocalizedStringKey;
            set => label.Controller.LocalizedStringKey = value;
        }

        /// <summary>The translation key, under an older name.</summary>
        public string LocaleKey
        {
            get => label.Controller.LocalizedStringKey;
            set => label.Controller.LocalizedStringKey = value;
        }

        /// <summary>Values for the placeholders in the text. This is the label's own list, not a copy.</summary>
        public List<string> Parameters
        {
            get => label.Controller.Parameters;
            set => label.Controller.Parameters = value;
        }

        public TextCaseFormat CaseFormat
        {
            get => label.Controller.CaseFormat;
            set => label.Controller.CaseFormat = value;
        }

        // The argument is a key, not the text to show. SetText("score", "10") passes the key
        // "score" with one value, while SetTextDirectly("score", "10") passes "score" as the text
        // itself.
        public void SetText(string? key) => label.Controller.SetText(key);

        // Use the array for four or more values; the other overloads take one to three.
        public void SetText(string? key, string[] parameters) => label.Controller.SetText(key, parameters);

        public void SetText(string? key, string parameter1) => label.Controller.SetText(key, parameter1);

        public void SetText(string? key, string parameter1, string parameter2) =>
            label.Controller.SetText(key, parameter1, parameter2);

        public void SetText(string? key, string parameter1, string parameter2, string parameter3) =>
            label.Controller.SetText(key, parameter1, parameter2, parameter3);

        // Ends in the same controller method as setting Label.Text.
        public void SetTextDirectly(string? text) => label.Controller.SetNonLocalizedText(text);

        public void SetTextDirectly(string? text, string[] parameters) => label.Controller.SetNonLocalizedText(text, parameters);

        public void SetTextDirectly(string? text, string parameter1) => label.Controller.SetNonLocalizedText(text, parameter1);

        public void SetTextDirectly(string? text, string parameter1, string parameter2) =>
            label.Controller.SetNonLocalizedText(text, parameter1, parameter2);

        public void SetTextDirectly(string? text, string parameter1, string parameter2, string parameter3) =>
            label.Controller.SetNonLocalizedText(text, parameter1, parameter2, parameter3);

        // Passes one value and its index, without the key or text. The index isn't checked here.
        public void SetParameter(int index, string value) => label.Controller.SetParameterValue(index, value);

        // A null array is accepted and handed on as it is.
        public void SetParameters(string[]? values) => label.Controller.SetParameters(values);

        // A bare null argument fits both this overload and the array one and doesn't compile; cast
        // it to choose.
        public void SetParameters(string parameter1) => label.Controller.SetParameters(parameter1);

        public void SetParameters(string parameter1, string parameter2) => label.Controller.SetParameters(parameter1, parameter2);

        public void SetParameters(string parameter1, string parameter2, string parameter3) =>
            label.Controller.SetParameters(parameter1, parameter2, parameter3);
    }
}
