using System;

namespace Engine.Desktop;

/// <summary>A step that can't be read or done. The message names its line.</summary>
public sealed class ScriptException(string message) : Exception(message);
