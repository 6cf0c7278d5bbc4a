namespace Nimbril;

/// <summary>How this device's value and the server's become one.</summary>
public enum MergeRule
{
    /// <summary>The one that was saved later.</summary>
    Latest,
    Greater,

    /// <summary>Every bit that is set on either side.</summary>
    Union,

    /// <summary>This device's, whatever the server has.</summary>
    Local,
    Cloud,
}
