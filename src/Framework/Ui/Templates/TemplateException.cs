namespace Framework.Ui;

/// <summary>A screen template says something that can't be built; the message names file and line.</summary>
public sealed class TemplateException(string message, Exception? cause = null) : Exception(message, cause);
