namespace Engine.Web;

/// <summary>What a <see cref="WebRequest"/> asks of the server.</summary>
public enum WebMethod { Get, Post, Put, Delete, Head }
